/*
 * Gives the cards of the goods page their common lines: a head with a title, and facts with a name
 * and a value. A head is pressable exactly when it shows the arrow. `Fact` puts only a single
 * string into `Words`; other children are laid out as they are, so text mixed with values has to
 * be joined into one string first.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { faintColor, textColor } from '#/app/colors';
import { Icon5, Touchable, Words } from '#/framework/components';

interface HeadProps {
  /**
   * Reaches the `Touchable` only; a head that does not lead on drops it.
   */
  id: string;
  title: string;
  /** `note` stands beside the title, `children` at the other end of the line. */
  note?: string;
  children?: ReactNode;
  /** Whether a press leads on: an arrow says so. */
  leadsOn?: boolean;
}

export function CardHead({ id, title, note, children, leadsOn = true }: HeadProps) {
  // Built once, so that both kinds of head look the same but for the arrow.
  const content = (
    <>
      <Words size="medium" style={styles.title}>
        {title}
        <Words size="small" quiet>
          {note}
        </Words>
      </Words>
      {children}
      {leadsOn && <LeadsOn />}
    </>
  );
  if (!leadsOn) return <View style={styles.head}>{content}</View>;
  return (
    <Touchable id={id} style={styles.head}>
      {content}
    </Touchable>
  );
}

export const LeadsOn = () => <Icon5 type="iconfont_dreva" name="icon-jiantou1-copy" size={16} color={faintColor} />;

/** A name and what there is to say of it. */
export const Fact = ({ name, children }: { name: string; children?: ReactNode }) => (
  <View style={styles.fact}>
    <Words size="small" quiet style={styles.name}>
      {name}
    </Words>
    {typeof children === 'string' ? (
      <Words size="small" color={textColor} style={styles.value}>
        {children}
      </Words>
    ) : (
      children
    )}
  </View>
);

/**
 * The least width of `name` lets the values of short names begin at the same place; the greatest
 * leaves a value more than half of the line.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', minHeight: 44, gap: 4 },
  title: { flex: 1, fontWeight: '600' },
  fact: { flexDirection: 'row', minHeight: 32, alignItems: 'center', gap: 12 },
  name: { minWidth: 56, maxWidth: '45%' },
  value: { flex: 1, paddingVertical: 4 },
});
