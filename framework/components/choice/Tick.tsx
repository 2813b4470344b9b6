import { StyleSheet } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';

interface TickMarkProps {
  isTicked: boolean;
  color?: string;
}

/** Whether something is chosen, for rows that are pressed as a whole. */
export const TickMark = ({ isTicked, color = isTicked ? DefaultTheme.themeColor : '#8A8A96' }: TickMarkProps) => (
  <Icon5 type="mci" name={isTicked ? 'check-circle' : 'checkbox-blank-circle-outline'} size={22} color={color} />
);

interface TickProps {
  isTicked: boolean;
  onChange: (isTicked: boolean) => void;
  /** The meaning of the tick for screen readers, where it is not written beside it. */
  label?: string;
  text?: string;
}

/** A tick that chooses something in a list, or all of it. For terms that a member agrees to there is `MbCheckBox`. */
export const Tick = ({ isTicked, onChange, text, label = text }: TickProps) => (
  <PressArea
    accessibilityRole="checkbox"
    accessibilityLabel={label}
    aria-checked={isTicked}
    onPress={() => onChange(!isTicked)}
    style={styles.area}
  >
    <TickMark isTicked={isTicked} />
    {text && <Words style={styles.text}>{text}</Words>}
  </PressArea>
);

const styles = StyleSheet.create({
  area: { flexDirection: 'row', alignItems: 'center', gap: 6, minWidth: 44, minHeight: 44, paddingLeft: 11 },
  text: { flexShrink: 1 },
});
