import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { accentGround } from '#/app/colors';
import { Picture } from '#/framework/components/picture/Picture';
import { pictureUrl } from '#/framework/core/files/attachment';
import { Price } from '#/pages/shared/goods/Price';

interface CardPictureProps {
  picture?: string | null;
  /** What the card is worth, once that is known. */
  money?: string | number | null;
  style?: StyleProp<ViewStyle>;
  /** What lies over the picture. */
  children?: ReactNode;
}

/** A gift card as it is pictured everywhere, its value in the corner. */
export const CardPicture = ({ picture, money, style, children }: CardPictureProps) => (
  <View style={[styles.card, style]}>
    <Picture source={pictureUrl(picture)} resizeMode="cover" />
    {(money || money === 0) && (
      <View style={[styles.value, accentGround]}>
        <Price money={String(money)} color="white" />
      </View>
    )}
    {children}
  </View>
);

const styles = StyleSheet.create({
  card: { aspectRatio: 343 / 181, borderRadius: 12, overflow: 'hidden' },
  value: {
    position: 'absolute',
    top: 16,
    right: 0,
    minWidth: 78,
    alignItems: 'center',
    paddingHorizontal: 12,
    paddingVertical: 3,
    borderTopLeftRadius: 18,
    borderBottomLeftRadius: 18,
  },
});
