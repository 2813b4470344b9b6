import { useEffect, useRef, useState, type ComponentRef, type ReactNode } from 'react';
import { Animated, Platform, StyleSheet, Text, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { Strip } from '#/framework/components/list/Strip';
import { DefaultTheme } from '#/framework/core/DefaultTheme';

export interface TabLook {
  /** The colour of the chosen title and its bar. */
  tintColor?: string;
  normalColor?: string;
  /** The style of each tab, such as its width, height and radius. */
  tabStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  /** The style of the bar under the chosen title. */
  indicatorStyle?: StyleProp<ViewStyle>;
}

interface TabStripProps extends TabLook {
  titles: string[];
  index: number;
  onSelect: (index: number) => void;
  /** Whether the chosen title is filled, and not underlined. */
  isSolid?: boolean;
  /** Draws something before the title with that index, in the title's colour. */
  before?: (index: number, color: string) => ReactNode;
  after?: (index: number) => ReactNode;
  style?: StyleProp<ViewStyle>;
}

const barWidth = 28;

/** Titles side by side, one of them chosen: a bar slides to it. They share the width, and scroll when it is too small. */
export function TabStrip({ titles, index, onSelect, isSolid, before, after, style, ...look }: TabStripProps) {
  const { tintColor = '#2A2C3C', normalColor = '#666', tabStyle, titleStyle, indicatorStyle } = look;
  const strip = useRef<ComponentRef<typeof Strip>>(null);
  const stripWidth = useRef(0);
  const [middles, setMiddles] = useState<Record<number, number>>({});
  const [bar] = useState(() => new Animated.Value(0));
  const placed = useRef<number>(undefined);
  const middle = middles[index];
  const fontSize = DefaultTheme.getSize('font-size-medium');

  useEffect(() => {
    if (middle === undefined) return;
    // When only the titles' places change, the bar moves along at once.
    const duration = placed.current === undefined || placed.current === index ? 0 : 200;
    placed.current = index;
    Animated.timing(bar, { toValue: middle - barWidth / 2, duration, useNativeDriver: Platform.OS !== 'web' }).start();
    strip.current?.scrollTo({ x: middle - stripWidth.current / 2, animated: !!duration });
  }, [middle]);

  return (
    <Strip
      ref={strip}
      onLayout={({ nativeEvent }) => void (stripWidth.current = nativeEvent.layout.width)}
      accessibilityRole="tablist"
      style={[styles.strip, style]}
      contentContainerStyle={styles.titles}
    >
      {titles.map((title, position) => {
        const isChosen = position === index;
        const color = !isChosen ? normalColor : isSolid ? 'white' : tintColor;
        return (
          <PressArea
            key={position}
            accessibilityRole="tab"
            aria-selected={isChosen}
            onPress={() => onSelect(position)}
            onLayout={({ nativeEvent: { layout } }) =>
              setMiddles((known) => ({ ...known, [position]: layout.x + layout.width / 2 }))
            }
            style={[styles.tab, { height: 28 + fontSize }, tabStyle, isSolid && isChosen && { backgroundColor: tintColor }]}
          >
            {before?.(position, color)}
            <Text numberOfLines={1} style={[{ fontSize }, titleStyle, { color }]}>
              {title}
            </Text>
            {after?.(position)}
          </PressArea>
        );
      })}
      {middle !== undefined && !isSolid && (
        <Animated.View
          style={[styles.bar, { backgroundColor: tintColor }, indicatorStyle, { transform: [{ translateX: bar }] }]}
        />
      )}
    </Strip>
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0, backgroundColor: 'white' },
  titles: { minWidth: '100%', alignItems: 'center' },
  tab: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4, paddingHorizontal: 8 },
  bar: { position: 'absolute', left: 0, bottom: 0, width: barWidth, height: 2, borderRadius: 1 },
});
