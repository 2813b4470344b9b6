import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { textColor, whiteVeil } from '#/app/colors';
import { MissingPicture } from '#/framework/components/picture/MissingPicture';
import { Picture } from '#/framework/components/picture/Picture';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { pictureUrl } from '#/framework/core/files/attachment';
import { Words } from '#/framework/runtime/layout/Words';

interface GoodsPictureProps {
  /** A stored path, an attachment value or an address. Undefined while it is not known yet. */
  picture?: string | null;
  /** Why the goods cannot be bought now: a veil with these words lies over the picture. */
  veil?: string | string[] | false;
  style?: StyleProp<ViewStyle>;
}

/** The least size of a picture: the words on its veil fit in, however large the letters are. */
const roomFor = (veil: GoodsPictureProps['veil']) => ({
  minWidth: 3 * DefaultTheme.grown(12) + 8,
  minHeight: Array.isArray(veil) ? veil.length * (1.45 * DefaultTheme.grown(12) + 5) : undefined,
});

/** Goods as they are pictured everywhere: four wide and three high. Its place is there before the picture is. */
export const GoodsPicture = ({ picture, veil, style }: GoodsPictureProps) => (
  <View style={[styles.frame, roomFor(veil), style]}>
    <Picture source={pictureUrl(picture)} resizeMode="cover" missing={picture !== undefined && <MissingPicture />} />
    {veil && (
      <View style={styles.veil}>
        {[veil].flat().map((words) => (
          <Words key={words} size="small" color="white" style={[styles.words, Array.isArray(veil) && styles.several]}>
            {words}
          </Words>
        ))}
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  frame: { aspectRatio: 4 / 3, overflow: 'hidden' },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 3,
    backgroundColor: whiteVeil,
  },
  words: {
    minWidth: 60,
    paddingHorizontal: 2,
    paddingVertical: 5,
    borderRadius: 14,
    overflow: 'hidden',
    textAlign: 'center',
    backgroundColor: textColor,
  },
  several: { paddingVertical: 1 },
});
