import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { Words } from '#/framework/runtime/layout/Words';

interface MbBadgeProps {
  value?: number | string;
  /** The colour, by its meaning. */
  status?: 'error' | 'primary';
  /** Whether the badge stands at the upper right corner of the icon in the same view. It grows away from the icon. */
  isAtCorner?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A small count, such as that of unread messages. Above 99 it says "99+". */
export const MbBadge = ({ value, status = 'error', isAtCorner, style }: MbBadgeProps) => (
  <View
    style={[
      styles.badge,
      { minWidth: DefaultTheme.grown(18), backgroundColor: status === 'error' ? '#D9161E' : DefaultTheme.themeColor },
      isAtCorner && styles.corner,
      style,
    ]}
  >
    <Words size={11} color="white" style={styles.count}>
      {Number(value) > 99 ? '99+' : value}
    </Words>
  </View>
);

const styles = StyleSheet.create({
  badge: { alignSelf: 'center', paddingHorizontal: 5, paddingVertical: 1, borderRadius: 16 },
  corner: { position: 'absolute', left: 14, bottom: 11 },
  count: { textAlign: 'center' },
});
