/*
 * Draws a column of letters and turns the height of a touch into an index among them. The first
 * touch and each move run the same handler, which keeps the index in the state and reports a
 * letter when it changes. The index also colours the letter and places the bubble beside it, until
 * the touch ends.
 */
import { createRef, type ComponentRef } from 'react';
import { StyleSheet, Text, View, type GestureResponderEvent, type ViewStyle } from 'react-native';
import { measurable } from '#/framework/components/list/Scroll';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { Control } from '#/framework/runtime/page/Control';

interface MbLettersViewProps {
  /** Runs once for every letter that the finger enters. */
  scrollTo?: (letter: string) => void;
  titleColor?: string;
}

const letters = ['↑', ...'ABCDEFGHIJKLMNOPQRSTUVWXYZ', '#'];
/**
 * Both the drawn height of a letter and the divisor that finds the touched one; the two must stay
 * equal, with no gaps between letters.
 */
const letterHeight = 16;

/** The alphabet beside a long list: a finger that slides along it leads the list. */
export class MbLettersView extends Control<MbLettersViewProps, { index?: number }> {
  state: { index?: number } = {};

  private bar = createRef<ComponentRef<typeof View>>();

  private touched = ({ nativeEvent }: GestureResponderEvent) => {
    const { top } = measurable(this.bar.current).getBoundingClientRect();
    // With the bar's top at 100, a touch at 150 gives 50 / 16, rounded down to 3, which is 'C',
    // since the arrow has index 0.
    const index = Math.floor((nativeEvent.pageY - top) / letterHeight);
    // Above or below the bar the index is not in the array, so the last letter stays chosen. Moves
    // within one letter end here too.
    if (!(index in letters) || index === this.state.index) return;
    this.setState({ index });
    this.fire('scrollTo', letters[index]);
  };

  /**
   * Clearing the index hides the bubble and lets the next touch report the same letter again.
   */
  private released = () => this.setState({ index: undefined });

  render() {
    const { titleColor = '#666' } = this.props;
    const { index } = this.state;
    const chosen = { backgroundColor: DefaultTheme.themeColor };
    return (
      <View
        ref={this.bar}
        onStartShouldSetResponder={() => true}
        onMoveShouldSetResponder={() => true}
        onResponderTerminationRequest={() => false}
        onResponderGrant={this.touched}
        onResponderMove={this.touched}
        onResponderRelease={this.released}
        onResponderTerminate={this.released}
        style={styles.bar}
      >
        {letters.map((letter, place) => (
          <View key={letter} style={[styles.letter, place === index && chosen]}>
            <Text style={{ color: place === index ? 'white' : titleColor, fontSize: 12 }}>{letter}</Text>
          </View>
        ))}
        {index !== undefined && (
          <View style={[styles.bubble, chosen, { top: (index + 0.5) * letterHeight - 23 }]}>
            <Text style={styles.large}>{letters[index]}</Text>
          </View>
        )}
      </View>
    );
  }
}

/**
 * The bubble's height of 46 belongs to the 23 subtracted in `render`, which centres it on the
 * letter: for index 3 its top is 3.5 * 16 - 23 = 33.
 */
const styles = StyleSheet.create({
  // A browser leaves all movements to the bar, and selects no text.
  bar: { width: 30, alignItems: 'center', touchAction: 'none', userSelect: 'none' } as ViewStyle,
  letter: {
    width: letterHeight,
    height: letterHeight,
    borderRadius: letterHeight / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  bubble: {
    position: 'absolute',
    right: 36,
    width: 46,
    height: 46,
    borderRadius: 23,
    alignItems: 'center',
    justifyContent: 'center',
  },
  large: { color: 'white', fontSize: 22, fontWeight: 'bold' },
});
