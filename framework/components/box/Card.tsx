/*
 * Puts a white box around its content, with a title row above and a line of text below. These
 * parts are built once and then wrapped in a plain view or, where there is `onPress`, in a
 * pressable area of the same style.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { Words } from '#/framework/runtime/layout/Words';
import { Colors } from '#/framework/runtime/navigation/cm';

interface CardProps {
  /**
   * An empty string counts as no text. One of the two titles is enough for the head to appear.
   */
  headerTitle?: string;
  headerSubTitle?: string;
  footerText?: string;
  style?: StyleProp<ViewStyle>;
  /**
   * The whole card takes the press, its head and foot included.
   */
  onPress?: () => void;
  children?: ReactNode;
}

/** A white card. It has a head and a foot only where they have a text. */
export function Card({ headerTitle, headerSubTitle, footerText, style, onPress, children }: CardProps) {
  const content = (
    <>
      {(!!headerTitle || !!headerSubTitle) && (
        <View style={styles.head}>
          <Words size="medium" strong numberOfLines={1} style={styles.title}>
            {headerTitle}
          </Words>
          <Words quiet numberOfLines={1}>
            {headerSubTitle}
          </Words>
        </View>
      )}
      {children}
      {!!footerText && (
        <View style={styles.foot}>
          <Words quiet numberOfLines={1}>
            {footerText}
          </Words>
        </View>
      )}
    </>
  );
  // Without a handler the card does not offer itself as something to press.
  if (!onPress) return <View style={[styles.card, style]}>{content}</View>;
  return (
    <PressArea onPress={onPress} style={[styles.card, style]}>
      {content}
    </PressArea>
  );
}

/**
 * The thinnest line the screen can draw, so its width differs between devices.
 */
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
  title: { flexShrink: 1 },
  foot: {
    minHeight: 36,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderTopWidth: line,
    borderTopColor: Colors.lineColor,
  },
});
