import { StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { Picture, type PictureSource } from '#/framework/components/picture/Picture';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { Icon5, type IconOptions } from '#/framework/runtime/icons/Icon5';

const sizes = { small: 34, medium: 50, large: 75, xlarge: 150 };

interface MbAvatarProps {
  size?: number | keyof typeof sizes;
  source?: PictureSource;
  resizeMode?: 'stretch' | 'contain' | 'cover' | 'center';
  rounded?: boolean;
  /** A few letters, or an icon, that are shown without a picture. */
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  icon?: Partial<IconOptions>;
  iconStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  onPress?: () => void;
  /** What a screen reader calls an avatar that can be pressed. */
  accessibilityLabel?: string;
}

export function MbAvatar({ size = 'small', source, resizeMode, rounded, containerStyle, onPress, ...standIn }: MbAvatarProps) {
  const { title, titleStyle, icon, iconStyle, accessibilityLabel } = standIn;
  // A number is the side itself, a name is looked up: `medium` gives 50, and a rounded avatar then
  // has a radius of 25.
  const side = typeof size === 'number' ? size : sizes[size];
  const box = [styles.box, { width: side, height: side, borderRadius: rounded ? side / 2 : 0 }, containerStyle];
  // An empty title counts as none and leads to the icon. The fields of `icon` are spread last, so
  // they replace the default name, size and colour one by one.
  const missing = title ? (
    <Text style={[styles.title, { fontSize: side / 2 }, DefaultTheme.MbAvatar?.titleStyle, titleStyle]}>{title}</Text>
  ) : (
    <Icon5 name="user" type="fa" size={side / 2} style={iconStyle} color={icon ? DefaultTheme.themeColor : '#bbb'} {...icon} />
  );
  const picture = <Picture source={source} resizeMode={resizeMode} missing={missing} ground={title && '#70707C'} />;
  return onPress ? (
    <PressArea accessibilityLabel={accessibilityLabel} onPress={onPress} style={box}>
      {picture}
    </PressArea>
  ) : (
    <View style={box}>{picture}</View>
  );
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  title: { color: 'white', textAlign: 'center' },
});
