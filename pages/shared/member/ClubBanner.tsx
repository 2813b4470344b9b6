/*
 * Lays out a pressable strip in one wrapping row: an icon, a title above a note, and a pill that
 * names what a tap does. Whatever else the caller hands over, such as `onPress`, goes on to
 * `Touchable` unchanged.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { goldColor, levelGrounds, nightGround, vipColor } from '#/app/colors';
import { Icon5, Touchable, Words } from '#/framework/components';

/**
 * Look and content are settled here, so callers can't pass `style` or `children`.
 */
interface ClubBannerProps extends Omit<ComponentProps<typeof Touchable>, 'style' | 'children'> {
  title: string;
  note: string;
  /** What a tap does. */
  way: string;
}

/** Leads to the members' club, in its night and gold. */
export const ClubBanner = ({ title, note, way, ...press }: ClubBannerProps) => (
  <Touchable {...press} style={styles.banner}>
    <Icon5 type="ii" name="diamond-outline" size={40} color={goldColor} />
    <View style={styles.words}>
      <Words size="large" strong color={goldColor}>
        {title}
      </Words>
      <Words size="small" color="white">
        {note}
      </Words>
    </View>
    <View style={styles.way}>
      <Words size="small" strong color={vipColor}>
        {way}
      </Words>
    </View>
  </Touchable>
);

/**
 * The words start at 160 wide and take the room left over. Once the pill wraps, its automatic left
 * margin still holds it at the right.
 */
const styles = StyleSheet.create({
  banner: {
    ...nightGround,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    gap: 12,
    minHeight: 96,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 12,
  },
  // With large letters the way stands below them.
  words: { flexGrow: 1, flexShrink: 1, flexBasis: 160, gap: 2 },
  way: { ...levelGrounds[2], marginLeft: 'auto', paddingHorizontal: 14, paddingVertical: 5, borderRadius: 16 },
});
