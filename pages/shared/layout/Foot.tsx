import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { lineColor } from '#/app/colors';
import { useGround } from '#/framework/runtime/layout/SafeArea';

interface FootProps {
  /** What stands before the buttons, such as a sum. */
  summary?: ReactNode;
  /** The page's buttons. The `MainButton` is larger than a single `SideButton` before it; two leave no room for that. */
  children: ReactNode;
}

/** The bar at the foot of a page, always in reach. What is too large to stand side by side stands one below the other. */
export function Foot({ summary, children }: FootProps) {
  const { bottom } = useSafeAreaInsets();
  const ground = useGround();
  const buttons = Children.toArray(children);
  return (
    <View style={[styles.foot, { marginBottom: -ground, paddingBottom: ground + bottom + 8 }]}>
      {summary && <View style={styles.summary}>{summary}</View>}
      {buttons.map((button, index) => (
        <View key={index} style={summary ? styles.beside : { flexGrow: index === 1 && buttons.length === 2 ? 5 : 1 }}>
          {button}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  foot: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 12,
    paddingTop: 8,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: lineColor,
    backgroundColor: 'white',
  },
  summary: { flexGrow: 1000 },
  // A button that has to go to the next line is as wide as that line.
  beside: { flexGrow: 1, minWidth: 112 },
});
