/*
 * Draws a white card for each given height while content loads, with bars where its words will
 * stand. A height of 120 gives two bars, floor((120 - 24) / 40), and a very low card still gets
 * one.
 */
import { StyleSheet, View } from 'react-native';
import { awaitedGround } from '#/app/colors';
import { t } from '#/framework/core/i18n';

/** Cards on their way, each as high as it will be. */
export const AwaitedCards = ({ heights }: { heights: number[] }) => (
  <View accessibilityRole="progressbar" accessibilityLabel={t('common_loading')} style={styles.cards}>
    {heights.map((height, index) => (
      <View key={index} style={[styles.card, { height }]}>
        {Array.from({ length: Math.max(1, Math.floor((height - 24) / 40)) }, (_, line) => (
          <View key={line} style={[styles.line, !line && styles.title]} />
        ))}
      </View>
    ))}
  </View>
);

/**
 * The first bar is narrowed by `title`; the others have no width and stretch across the card.
 */
const styles = StyleSheet.create({
  cards: { gap: 12 },
  card: { justifyContent: 'space-evenly', paddingHorizontal: 16, borderRadius: 12, backgroundColor: 'white' },
  line: { height: 12, borderRadius: 4, backgroundColor: awaitedGround },
  title: { width: '40%' },
});
