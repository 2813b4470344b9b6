import type { ComponentProps } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { accentColor, calmGround, goldColor, headGround, levelGrounds, nightGround, quietColor, vipColor } from '#/app/colors';
import { Icon5, Touchable, Words } from '#/framework/components';
import { Picture, type PictureSource } from '#/framework/components/picture/Picture';

/** For each look its ground, and the colours of the title and the note. */
const looks = {
  violet: [headGround, 'white', 'white'],
  calm: [calmGround, accentColor, quietColor],
  gold: [levelGrounds[2], vipColor, vipColor],
  night: [nightGround, goldColor, 'white'],
} as const;

interface BannerProps extends Omit<ComponentProps<typeof Touchable>, 'style' | 'children'> {
  look: keyof typeof looks;
  title: string;
  note: string;
  icon?: string;
  /** A drawing without a ground, as high as it is wide. */
  picture?: PictureSource;
  /** The words that say what a tap does. */
  way?: string;
  /** For a banner at the head of a page. */
  large?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A few words on a ground of their own, with an icon or a drawing. It may lead somewhere. */
export function Banner({ look, title, note, icon, picture, way, large, style, ...press }: BannerProps) {
  const [ground, color, noteColor] = looks[look];
  const [wayGround, wayColor] = looks[look === 'gold' ? 'night' : 'gold'];
  const Area = press.id || press.push || press.onPress ? Touchable : View;
  const side = large ? 190 : 116;
  return (
    <Area {...press} style={[styles.banner, ground, !!picture && { minHeight: side, paddingRight: side - 8 }, style]}>
      {picture && (
        <View style={[styles.picture, { width: side, height: side }]}>
          <Picture source={picture} />
        </View>
      )}
      {icon && <Icon5 type="ii" name={icon} size={40} color={color} />}
      <View style={styles.words}>
        <Words size={large ? 28 : 'large'} strong color={color}>
          {title}
        </Words>
        <Words size={large ? 'normal' : 'small'} color={noteColor}>
          {note}
        </Words>
      </View>
      {way && (
        <View style={[styles.way, wayGround]}>
          <Words size="small" strong color={wayColor}>
            {way}
          </Words>
        </View>
      )}
    </Area>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    gap: 12,
    minHeight: 96,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 12,
    overflow: 'hidden',
  },
  picture: { position: 'absolute', top: 0, right: 0 },
  // With large letters there is no room for `way` beside the words, and it stands below them.
  words: { flexGrow: 1, flexShrink: 1, flexBasis: 160, gap: 2 },
  way: { marginLeft: 'auto', paddingHorizontal: 14, paddingVertical: 5, borderRadius: 16 },
});
