import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { keepsFocus } from '#/framework/components/input/ClearButton';
import { TextInput, type TextInputProps } from '#/framework/components/input/TextInput';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { Icon5, type IconOptions } from '#/framework/runtime/icons/Icon5';

interface InputIcon extends Partial<IconOptions> {
  /** What a press on the icon does, for screen readers. */
  label?: string;
  onPress?: () => void;
}

interface TextInput5Props extends TextInputProps {
  maxLength?: number;
  /** The icons before the text, and those after it. */
  leftIcons?: InputIcon[];
  rightIcons?: InputIcon[];
  /** The style of the box around text and icons. `style` is the text's. */
  containerStyle?: StyleProp<ViewStyle>;
}

/** A plain text box between icons. */
export const TextInput5 = ({ leftIcons = [], rightIcons = [], maxLength, containerStyle, style, ...input }: TextInput5Props) => (
  <View style={[styles.box, containerStyle]}>
    {leftIcons.map(drawIcon)}
    <TextInput
      inputLimit={maxLength}
      placeholderTextColor={DefaultTheme.placeholderTextColor}
      {...input}
      // Browsers enlarge the page around smaller texts while they are typed.
      style={[styles.text, { fontSize: Math.max(16, DefaultTheme.getSize('font-size-medium')) }, style]}
    />
    {rightIcons.map(drawIcon)}
  </View>
);

const drawIcon = ({ label, onPress, ...icon }: InputIcon, index: number) => {
  const drawn = <Icon5 key={index} size={20} color="#666" {...icon} />;
  if (!onPress) return drawn;
  return (
    <PressArea key={index} {...keepsFocus} accessibilityLabel={label ?? icon.name} onPress={onPress} style={styles.button}>
      {drawn}
    </PressArea>
  );
};

const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingHorizontal: 12, gap: 8 },
  text: { flex: 1, minHeight: 40, padding: 0, color: '#222' },
  // Icons to press are larger than the others, but take no more room.
  button: { width: 44, minHeight: 44, marginHorizontal: -12, alignItems: 'center', justifyContent: 'center' },
});
