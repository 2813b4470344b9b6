/*
 * Shows order lines in a card and folds those beyond the first two away behind a toggle. The
 * caller's children, such as a sum, stay below in either state.
 */
import { useState, type ComponentProps, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { quietColor } from '#/app/colors';
import { Icon5, PressArea, Words } from '#/framework/components';
import { Card } from '#/pages/shared/layout/Card';
import { OrderLine } from '#/pages/shared/orders/OrderLine';

interface GoodsProps {
  title?: string;
  /**
   * Taken from the props of OrderLine, so a change of its line type reaches the callers of this
   * component, too.
   */
  lines: ComponentProps<typeof OrderLine>['line'][];
  /** The sum below the goods. */
  children?: ReactNode;
}

const few = 2;

/** The goods that a case is about: the first two, and the others when they are asked for. */
export function Goods({ title, lines, children }: GoodsProps) {
  const [isOpen, setOpen] = useState(false);
  // Of five lines a closed card shows two and the toggle; with two or fewer, slice returns them
  // all and no toggle is drawn.
  const shown = isOpen ? lines : lines.slice(0, few);
  return (
    <Card title={title}>
      {shown.map((line, index) => (
        <OrderLine key={index} line={line} />
      ))}
      {lines.length > few && (
        <PressArea aria-expanded={isOpen} onPress={() => setOpen(!isOpen)} style={styles.more}>
          <Words quiet>{isOpen ? '收起' : '展开'}</Words>
          <Icon5 type="ii" name={isOpen ? 'chevron-up' : 'chevron-down'} size={14} color={quietColor} />
        </PressArea>
      )}
      {children}
    </Card>
  );
}

const styles = StyleSheet.create({
  more: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4, minHeight: 44 },
});
