/*
 * Draws titles as pressable tags and leaves the choice to its caller. It knows the tags only by
 * their position: `isChosen` is asked for each index while drawing, and `onPress` hands back the
 * index that was pressed. The caller has to render it again after a change for the new choice to
 * show.
 */
import { StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { DefaultTheme } from '#/framework/core/DefaultTheme';

export interface TagLook {
  /**
   * A background set here gives way to the theme colour while the tag is chosen; `itemSelectStyle`
   * comes after both.
   */
  itemStyle?: StyleProp<ViewStyle>;
  itemTitleStyle?: StyleProp<TextStyle>;
  /** The style that a chosen tag has on top of the others. */
  itemSelectStyle?: StyleProp<ViewStyle>;
  itemTitleSelectStyle?: StyleProp<TextStyle>;
}

export interface TagCloudProps extends TagLook {
  /**
   * Equal titles may occur, since the index tells the tags apart.
   */
  titles: readonly string[];
  isChosen: (index: number) => boolean;
  /**
   * Runs for chosen tags too, so the caller decides whether that takes the choice back.
   */
  onPress: (index: number) => void;
  /** Whether several tags can be chosen. */
  multiSelect?: boolean;
  /**
   * Blocks all the tags at once.
   */
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Choices side by side, in as many lines as it takes. */
export function TagCloud({ titles, isChosen, onPress, multiSelect, disabled, style, ...look }: TagCloudProps) {
  const fontSize = DefaultTheme.getSize('font-size-normal');
  return (
    <View style={[styles.tags, style]}>
      {titles.map((title, index) => {
        const isOn = isChosen(index);
        return (
          <PressArea
            key={index}
            accessibilityRole={multiSelect ? 'checkbox' : 'radio'}
            accessibilityLabel={title}
            aria-checked={isOn}
            disabled={disabled}
            onPress={() => onPress(index)}
            style={styles.area}
          >
            <View
              style={[styles.tag, look.itemStyle, isOn && [{ backgroundColor: DefaultTheme.themeColor }, look.itemSelectStyle]]}
            >
              <Text style={[styles.text, { fontSize }, look.itemTitleStyle, isOn && [styles.chosen, look.itemTitleSelectStyle]]}>
                {title}
              </Text>
            </View>
          </PressArea>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  tags: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
  // Fingers find a tag larger than it looks.
  area: { minWidth: 44, maxWidth: '100%', minHeight: 44, justifyContent: 'center' },
  tag: { minHeight: 32, justifyContent: 'center', paddingHorizontal: 14, borderRadius: 16, backgroundColor: '#f2f2f5' },
  text: { color: '#444' },
  chosen: { color: 'white' },
});
