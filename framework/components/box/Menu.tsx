import { Children, type ComponentProps, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Touchable } from '#/framework/components/button/Touchable';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';
import { Colors } from '#/framework/runtime/navigation/cm';

interface MenuProps {
  /** Whether the card keeps a distance from the edge and from the card above. */
  listed?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A card of settings, facts and ways on, one below the other. */
export const Menu = ({ listed, style, children }: MenuProps) => (
  <View style={[styles.card, listed && styles.listed, style]}>
    {Children.toArray(children).map((entry, index) => (
      <View key={index} style={index > 0 && styles.line}>
        {entry}
      </View>
    ))}
  </View>
);

interface MenuEntryProps extends Omit<ComponentProps<typeof Touchable>, 'style' | 'children'> {
  title: string;
  color?: string;
  /** Whether the entry does something, rather than lead on. Its title then stands in the middle. */
  isAction?: boolean;
  /** The present setting: a text, or something drawn at the right. */
  children?: ReactNode;
}

export function MenuEntry({ title, color, isAction, children, ...press }: MenuEntryProps) {
  const leads = !!(press.push || press.onPress);
  const content = (
    <>
      <Words size="medium" color={color} style={isAction ? styles.action : styles.title}>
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
      {leads && !isAction && <Icon5 systemIcon="arrowRight" size={15} color="#B4B4BD" />}
    </>
  );
  if (!leads) return <View style={styles.entry}>{content}</View>;
  return (
    <Touchable {...press} style={styles.entry}>
      {content}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: 16, borderRadius: 12, backgroundColor: 'white' },
  listed: { marginHorizontal: 12, marginTop: 12 },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: Colors.lineColor },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 52, paddingVertical: 6 },
  title: { flexShrink: 1 },
  action: { flex: 1, textAlign: 'center' },
  value: { flex: 1, alignItems: 'flex-end' },
  text: { textAlign: 'right' },
});
