/*
 * Draws an icon that can be pressed, in an area 12 larger than the icon each way: 32 square at the
 * default size of 20. The label is given for accessibility only.
 */
import { PressArea } from '#/framework/components/button/PressArea';
import { Icon5 } from '#/framework/runtime/icons/Icon5';

interface IconButtonProps {
  label: string;
  name: string;
  size?: number;
  color?: string;
  onPress: () => unknown;
}

/** A button without words. */
export const IconButton = ({ label, size = 20, onPress, ...icon }: IconButtonProps) => (
  <PressArea
    accessibilityLabel={label}
    hitSlop={6}
    onPress={onPress}
    style={{ width: size + 12, height: size + 12, alignItems: 'center', justifyContent: 'center' }}
  >
    <Icon5 type="antdesign" size={size} {...icon} />
  </PressArea>
);
