import { useState, type ComponentPropsWithRef } from 'react';
import { ScrollView } from 'react-native';

/** Things side by side. Where they are longer than their place, a finger moves them, and not the tabs around. */
export function Strip({ onLayout, onContentSizeChange, ...rest }: ComponentPropsWithRef<typeof ScrollView>) {
  const [room, setRoom] = useState(Infinity);
  const [length, setLength] = useState(0);
  return (
    <ScrollView
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      {...rest}
      horizontal
      // On Android this keeps the finger from the tabs around, so it is only set where the row is too long.
      nestedScrollEnabled={length - room >= 1}
      onLayout={(event) => {
        setRoom(event.nativeEvent.layout.width);
        onLayout?.(event);
      }}
      onContentSizeChange={(width, height) => {
        setLength(width);
        onContentSizeChange?.(width, height);
      }}
    />
  );
}
