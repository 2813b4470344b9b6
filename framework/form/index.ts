/** Forms and the fields that most of them have. `more.ts` has the others. */
export { MbForm } from '#/framework/form/MbForm';
export { MbFormCascade } from '#/framework/form/MbFormCascade';
export { MbFormField } from '#/framework/form/MbFormField';
export { MbFormSwitch } from '#/framework/form/MbFormSwitch';
export { MbTagView } from '#/framework/form/MbTagView';
