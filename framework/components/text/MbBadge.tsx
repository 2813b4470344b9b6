import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { Words } from '#/framework/runtime/layout/Words';

interface MbBadgeProps {
  value?: number | string;
  /** The colour, by its meaning. */
  status?: 'error' | 'primary';
  style?: StyleProp<ViewStyle>;
}

/** A small count, such as of unread messages. */
export const MbBadge = ({ value, status = 'error', style }: MbBadgeProps) => (
  <View style={[styles.badge, { backgroundColor: status === 'error' ? '#D9161E' : DefaultTheme.themeColor }, style]}>
    <Words size={11} color="white" style={styles.count}>
      {value}
    </Words>
  </View>
);

const styles = StyleSheet.create({
  badge: { alignSelf: 'center', minWidth: 18, paddingHorizontal: 5, paddingVertical: 1, borderRadius: 16 },
  count: { textAlign: 'center' },
});
