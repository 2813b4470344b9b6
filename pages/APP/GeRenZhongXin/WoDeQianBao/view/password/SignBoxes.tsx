import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { inkColor, quietColor } from '#/app/colors';
import { TextInput, type TextInputInstance } from '#/platform/TextInput';

const places = [0, 1, 2, 3, 4, 5];

/** One box for each of six signs, which show as stars. The next one is ready as soon as one is filled. */
export function SignBoxes() {
  /** The sign in each box: undefined until the box has been filled, '' once it is emptied. */
  const [signs, setSigns] = useState<(string | undefined)[]>([]);
  const boxes = useRef<(TextInputInstance | null)[]>([]);
  const fill = (place: number, text: string) => {
    if (text) boxes.current[place + 1]?.focus();
    setSigns((before) => places.map((index) => (index === place ? text.slice(0, 1) : before[index])));
  };
  return (
    <View style={styles.boxes}>
      {places.map((place) => (
        <TextInput
          key={place}
          ref={(box) => void (boxes.current[place] = box)}
          accessibilityLabel={`第${place + 1}位`}
          keyboardType="decimal-pad"
          value={signs[place] ? '*' : ''}
          onChangeText={(text) => fill(place, text)}
          onKeyPress={({ nativeEvent: { key } }) => key === 'Backspace' && signs[place] === '' && boxes.current[place - 1]?.focus()}
          style={styles.box}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  boxes: { flexDirection: 'row', gap: 8, marginTop: 20 },
  box: {
    flex: 1,
    minWidth: 0,
    height: 48,
    borderWidth: 1,
    borderColor: quietColor,
    borderRadius: 8,
    color: inkColor,
    fontSize: 20,
    textAlign: 'center',
  },
});
