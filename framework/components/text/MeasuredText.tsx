/*
 * Compares two layouts of the same text: the one on the page, cut to `numberOfLines`, and an
 * unseen copy of equal width without a limit. The copy is drawn once the first layout is known and
 * goes away when it has been measured.
 */
import { useState } from 'react';
import { StyleSheet, Text, type LayoutRectangle, type TextProps } from 'react-native';

interface MeasuredTextProps extends TextProps {
  /** Runs once. For another text, change the `key`. */
  onMeasured: (hasMore: boolean) => void;
}

/** A text that finds out whether it has more lines than it may show. */
export function MeasuredText({ onMeasured, numberOfLines, onLayout, ...text }: MeasuredTextProps) {
  const [shown, setShown] = useState<LayoutRectangle>();
  const [isMeasured, setMeasured] = useState(false);
  return (
    <>
      <Text
        {...text}
        numberOfLines={numberOfLines}
        onLayout={(event) => {
          onLayout?.(event);
          // Only the first layout counts. A later one, such as that of the opened text, would be
          // no measure of the cut.
          setShown((known) => known ?? event.nativeEvent.layout);
        }}
      />
      {shown && !isMeasured && (
        <Text
          aria-hidden
          onLayout={({ nativeEvent: { layout } }) => {
            setMeasured(true);
            // The 1 allows for rounding: 40 against 40 is no more, 60 against 40 is.
            onMeasured(layout.height > shown.height + 1);
          }}
          style={[text.style, styles.unseen, { width: shown.width }]}
        >
          {text.children}
        </Text>
      )}
    </>
  );
}

const styles = StyleSheet.create({ unseen: { position: 'absolute', opacity: 0, pointerEvents: 'none' } });
