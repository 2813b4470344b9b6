import { Children, Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#/framework/components/button/Touchable';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';
import { Colors } from '#/framework/runtime/navigation/cm';

/** What belongs together among settings and information: rows on a white card, with lines between them. */
export const InfoCard = ({ children }: { children: ReactNode }) => (
  <View style={styles.card}>
    {Children.toArray(children).map((row, index) => (
      <Fragment key={index}>
        {index > 0 && <View style={styles.line} />}
        {row}
      </Fragment>
    ))}
  </View>
);

interface InfoRowProps {
  title: string;
  /** At the right: a text, or what is drawn there. */
  children?: ReactNode;
  /** Leads somewhere, or does it at once. */
  onPress?: () => void;
  /** What it does: then it stands in the middle, without an arrow. */
  isAction?: boolean;
  color?: string;
}

export function InfoRow({ title, children, onPress, isAction, color }: InfoRowProps) {
  const row = (
    <>
      <Words size="medium" color={color} style={isAction && styles.action}>
        {title}
      </Words>
      {!isAction && (
        <View style={styles.value}>
          {typeof children === 'string' ? (
            <Words quiet style={styles.text}>
              {children}
            </Words>
          ) : (
            children
          )}
        </View>
      )}
      {onPress && !isAction && <Icon5 type="ii" name="chevron-forward" size={18} color={JIMConfig.arrowColor} />}
    </>
  );
  if (!onPress) return <View style={styles.row}>{row}</View>;
  return (
    <Touchable onPress={onPress} style={styles.row}>
      {row}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: 12, marginTop: 12, borderRadius: 12, overflow: 'hidden', backgroundColor: 'white' },
  line: { height: StyleSheet.hairlineWidth, marginLeft: 16, backgroundColor: Colors.lineColor },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 52, paddingHorizontal: 16, paddingVertical: 8 },
  action: { flex: 1, textAlign: 'center' },
  value: { flex: 1, alignItems: 'flex-end' },
  text: { textAlign: 'right' },
});
