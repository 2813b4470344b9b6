import { useRef, useState, type ComponentPropsWithRef } from 'react';
import { ScrollView } from 'react-native';

/** Things side by side. Where they have no room, a finger moves them and not the tabs around: Android asks for that to be said. */
export function Strip({ onLayout, onContentSizeChange, ...rest }: ComponentPropsWithRef<typeof ScrollView>) {
  const sizes = useRef({ room: Infinity, length: 0 });
  const [isLonger, setLonger] = useState(false);
  const measure = (size: Partial<typeof sizes.current>) => {
    const { room, length } = Object.assign(sizes.current, size);
    setLonger(length - room >= 1);
  };
  return (
    <ScrollView
      {...rest}
      horizontal
      // All that fits leaves the finger to the tabs.
      nestedScrollEnabled={isLonger}
      showsHorizontalScrollIndicator={false}
      onLayout={(event) => {
        measure({ room: event.nativeEvent.layout.width });
        onLayout?.(event);
      }}
      onContentSizeChange={(width, height) => {
        measure({ length: width });
        onContentSizeChange?.(width, height);
      }}
    />
  );
}
