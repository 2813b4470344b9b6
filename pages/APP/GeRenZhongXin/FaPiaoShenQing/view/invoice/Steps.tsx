/*
 * Draws the three stages of an invoice in a row, coloured up to the stage reached. The row is one
 * image to screen readers, labelled with the current stage alone.
 */
import { StyleSheet, View } from 'react-native';
import { accentColor, faintColor, quietColor } from '#/app/colors';
import { Icon5, Words } from '#/framework/components';

const steps = ['提交成功', '等待出票', '已出票'];

/** How far an invoice has come. */
export const Steps = ({ reached }: { reached: number }) => (
  <View accessible role="img" aria-label={steps[reached - 1]} style={styles.row}>
    {steps.map((step, index) => {
      // reached counts from 1 and index from 0: with reached 2, the first two steps are marked and
      // the label is steps[1]. With 0 none is marked.
      const isReached = index < reached;
      const color = isReached ? accentColor : quietColor;
      return (
        <View key={step} style={styles.step}>
          {index > 0 && <View style={[styles.bar, { backgroundColor: isReached ? accentColor : faintColor }]} />}
          <Icon5 type="ionicon" name={isReached ? 'checkmark-circle' : 'ellipse-outline'} size={28} color={color} />
          <Words size="small" color={color}>
            {step}
          </Words>
        </View>
      );
    })}
  </View>
);

/**
 * top 13 plus half the bar's height gives 14, the middle of the 28 high icon. scaleX leaves a
 * fifth of the width free at each end, clear of the icons.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingVertical: 16, backgroundColor: 'white' },
  step: { flex: 1, alignItems: 'center', gap: 4 },
  // The bar reaches from the middle of the step before to the middle of this one.
  bar: { position: 'absolute', top: 13, right: '50%', width: '100%', height: 2, transform: [{ scaleX: 0.6 }] },
});
