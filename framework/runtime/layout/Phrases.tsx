import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Words, type TextLook } from '#/framework/runtime/layout/Words';

interface PhrasesProps extends TextLook {
  /** Empty ones are left out. */
  phrases: (string | null | undefined)[];
  /** A word between two phrases, such as "至". Without it they only stand apart. */
  joint?: string;
  /** Of each phrase: where members write them, one could fill the screen. */
  numberOfLines?: number;
  style?: StyleProp<ViewStyle>;
}

/** Dates and places beside one another. Lines break between them, so that none is torn. */
export function Phrases({ phrases, joint = '', style, ...look }: PhrasesProps) {
  const told = phrases.filter(Boolean);
  if (!told.length) return null;
  return (
    <View style={[styles.phrases, !joint && styles.apart, style]}>
      {told.map((phrase, index) => (
        <Words key={index} {...look} style={styles.phrase}>
          {index < told.length - 1 ? phrase + joint : phrase}
        </Words>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  phrases: { flexDirection: 'row', flexWrap: 'wrap' },
  apart: { columnGap: 8 },
  phrase: { maxWidth: '100%' },
});
