import { useContext, useImperativeHandle, useRef, type ComponentRef, type ReactNode, type Ref } from 'react';
import { StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { measurable, ScrollContext } from '#/framework/components/list/Scroll';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { Words } from '#/framework/runtime/layout/Words';
import { Colors } from '#/framework/runtime/navigation/cm';

export interface Frame {
  /** Brings the field into sight, unless another one further up wants the same. */
  reveal(goOn: () => void): void;
}

interface FieldFrameProps {
  ref?: Ref<Frame>;
  title?: string;
  isRequired: boolean;
  /** The content stands below the title. */
  isVertical: boolean;
  /** The content stands above the title. */
  isReversed?: boolean;
  isInForm?: boolean;
  /** What is wrong with the content. */
  note?: string;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  children: ReactNode;
}

/** What surrounds every field: its title, and the line that parts it from the one above. */
export function FieldFrame({ ref, title, isVertical, isInForm, note, onPress, style, titleStyle, children, ...rest }: FieldFrameProps) {
  const scroll = useContext(ScrollContext);
  const frame = useRef<ComponentRef<typeof View>>(null);
  useImperativeHandle(ref, () => ({
    reveal: (goOn) => scroll?.reveal(measurable(frame.current), goOn),
  }));
  const size = letters();
  const red = { color: DefaultTheme.getSysColor('danger') };
  const content = (
    <>
      <View style={[!isVertical && styles.row, rest.isReversed && styles.reversed]}>
        {!!title && (
          <Text style={[styles.title, size, !isVertical && { minWidth: 5 * size.fontSize, maxWidth: '55%' }, titleStyle]}>
            {title}
            {rest.isRequired && <Text style={red}> *</Text>}
          </Text>
        )}
        <View style={[styles.content, !isVertical && styles.beside]}>{children}</View>
      </View>
      {!!note && (
        <Words size="small" style={[styles.note, !isVertical && styles.close, red]}>
          {note}
        </Words>
      )}
    </>
  );
  const look = [isInForm && styles.inForm, style];
  if (!onPress) {
    return (
      <View ref={frame} style={look}>
        {content}
      </View>
    );
  }
  return (
    <PressArea ref={frame} onPress={onPress} style={look}>
      {content}
    </PressArea>
  );
}

/** Texts of the size that the member wants. Without a line height, digits would stand higher than words. */
export function letters() {
  const fontSize = DefaultTheme.getSize('font-size-medium');
  return { fontSize, lineHeight: Math.round(1.4 * fontSize) };
}

const styles = StyleSheet.create({
  inForm: {
    minHeight: 52,
    justifyContent: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.lineColor,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  reversed: { flexDirection: 'column-reverse' },
  title: { flexShrink: 0, paddingVertical: 10, color: '#444' },
  content: { flexDirection: 'row', alignItems: 'center' },
  // With `flex: 1` the content would have no width on a phone where the field is only as wide as its content.
  beside: { flexGrow: 1, flexShrink: 1 },
  note: { paddingBottom: 8, textAlign: 'right' },
  // The note moves up to a single line of text. A box of several lines, below its title, may be full to its edge.
  close: { marginTop: -6 },
});
