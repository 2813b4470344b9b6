/** Fields that few forms need: they are loaded with the first page that does. */
export { LookupCheckBoxGroup } from '#/framework/form/LookupCheckBoxGroup';
export { MbFormAttachment } from '#/framework/form/MbFormAttachment';
export { MbFormAvatar } from '#/framework/form/MbFormAvatar';
export { MbFormCheckBox } from '#/framework/form/MbFormCheckBox';
export { MbFormCounter } from '#/framework/form/MbFormCounter';
export { MbFormHardware } from '#/framework/form/MbFormHardware';
export { MbFormLookup } from '#/framework/form/MbFormLookup';
export { MbFormPictures } from '#/framework/form/MbFormPictures';
export { MbFormProgress } from '#/framework/form/MbFormProgress';
export { MbFormRichText } from '#/framework/form/MbFormRichText';
export { MbFormScore } from '#/framework/form/MbFormScore';
export { MbFormTime } from '#/framework/form/MbFormTime';
export { MbFormTimeScheme } from '#/framework/form/MbFormTimeScheme';
