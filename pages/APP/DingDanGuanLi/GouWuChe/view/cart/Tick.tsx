/*
 * Draws a round checkbox, with or without text beside it. It holds no state: a press only reports
 * the opposite of isTicked, and the mark changes once the owner passes the new value back.
 */
import { StyleSheet, Text } from 'react-native';
import { accentColor } from '#/app/colors';
import { Icon5, PressArea } from '#/framework/components';

interface TickProps {
  isTicked: boolean;
  onChange: (isTicked: boolean) => void;
  /** What it stands for, when that is not written beside it. */
  label?: string;
  text?: string;
}

export const TickMark = ({ isTicked }: { isTicked: boolean }) => (
  <Icon5
    type="mci"
    name={isTicked ? 'check-circle' : 'checkbox-blank-circle-outline'}
    size={22}
    color={isTicked ? accentColor : '#b8b8c4'}
  />
);

/**
 * Without a label of its own, the text is what a screen reader hears.
 */
export const Tick = ({ isTicked, onChange, text, label = text }: TickProps) => (
  <PressArea
    accessibilityRole="checkbox"
    accessibilityLabel={label}
    aria-checked={isTicked}
    onPress={() => onChange(!isTicked)}
    style={styles.area}
  >
    <TickMark isTicked={isTicked} />
    {text && <Text style={styles.text}>{text}</Text>}
  </PressArea>
);

/**
 * Without text, 11 of padding and an icon of 22 leave 11 at the right of the 44, so the mark sits
 * in the middle.
 */
const styles = StyleSheet.create({
  area: { flexDirection: 'row', alignItems: 'center', gap: 6, minWidth: 44, height: 44, paddingLeft: 11 },
  text: { color: '#222', fontSize: 14 },
});
