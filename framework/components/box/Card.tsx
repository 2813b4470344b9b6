import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { Colors } from '#/framework/runtime/navigation/cm';

interface CardProps {
  headerTitle?: string;
  headerSubTitle?: string;
  footerText?: string;
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
  children?: ReactNode;
}

/** A white card. Its head and its foot are there when they have something to say. */
export function Card({ headerTitle, headerSubTitle, footerText, style, onPress, children }: CardProps) {
  const content = (
    <>
      {(!!headerTitle || !!headerSubTitle) && (
        <View style={styles.head}>
          <Text numberOfLines={1} style={styles.title}>
            {headerTitle}
          </Text>
          <Text numberOfLines={1} style={styles.note}>
            {headerSubTitle}
          </Text>
        </View>
      )}
      {children}
      {!!footerText && (
        <View style={styles.foot}>
          <Text numberOfLines={1} style={styles.note}>
            {footerText}
          </Text>
        </View>
      )}
    </>
  );
  if (!onPress) return <View style={[styles.card, style]}>{content}</View>;
  return (
    <PressArea onPress={onPress} style={[styles.card, style]}>
      {content}
    </PressArea>
  );
}

const line = StyleSheet.hairlineWidth;

const styles = StyleSheet.create({
  card: {
    minHeight: 60,
    marginHorizontal: 12,
    marginVertical: 6,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: Colors.white,
  },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 44,
    paddingHorizontal: 16,
    borderBottomWidth: line,
    borderBottomColor: Colors.lineColor,
  },
  title: { flexShrink: 1, color: '#222', fontSize: 16, fontWeight: '600' },
  note: { color: '#777', fontSize: 14 },
  foot: {
    minHeight: 36,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderTopWidth: line,
    borderTopColor: Colors.lineColor,
  },
});
