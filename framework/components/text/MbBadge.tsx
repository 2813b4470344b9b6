import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { DefaultTheme } from '#/framework/core/DefaultTheme';

interface MbBadgeProps {
  value?: number | string;
  /** The colour, by its meaning. */
  status?: 'error' | 'primary';
  style?: StyleProp<ViewStyle>;
}

/** A small count, such as of unread messages. */
export const MbBadge = ({ value, status = 'error', style }: MbBadgeProps) => (
  <View style={[styles.badge, { backgroundColor: status === 'error' ? '#F5222D' : DefaultTheme.themeColor }, style]}>
    <Text style={styles.count}>{value}</Text>
  </View>
);

const styles = StyleSheet.create({
  badge: { alignSelf: 'center', minWidth: 18, height: 18, paddingHorizontal: 5, borderRadius: 9, justifyContent: 'center' },
  count: { color: 'white', fontSize: 11, textAlign: 'center' },
});
