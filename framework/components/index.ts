/** Every control that pages draw with. */
export { BText } from '#/framework/components/BText';
export { KeyboardHelper } from '#/framework/components/KeyboardHelper';
export { MbButton } from '#/framework/components/MbButton';
export { MbDataComponent } from '#/framework/components/MbDataComponent';
export { MbFlexibleText } from '#/framework/components/MbFlexibleText';
export { MbIcon } from '#/framework/components/MbIcon';
export { MbImage } from '#/framework/components/MbImage';
export { MbImageBackground } from '#/framework/components/MbImageBackground';
export { MbText } from '#/framework/components/MbText';
export { PressArea } from '#/framework/components/PressArea';
export { Touchable } from '#/framework/components/Touchable';
export { Icon5 } from '#/framework/runtime/Icon5';
export { Column, MbColumn, MbRow, Root, Row } from '#/framework/runtime/layout';
