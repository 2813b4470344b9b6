import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { accentColor, accentGround, inkColor, lineColor, textColor } from '#/app/colors';
import { MbButton } from '#/framework/components/button/MbButton';
import { Touchable } from '#/framework/components/button/Touchable';
import { Words } from '#/framework/runtime/layout/Words';

type ButtonProps = ComponentProps<typeof MbButton>;

/** The button for the main step of a screen. */
export const MainButton = ({ style, ...rest }: ButtonProps) => (
  <MbButton type="solid" titleSize="medium" interval={200} {...rest} style={[styles.button, style]} />
);

/** A second step of the screen, in white beside its main button. */
export const SideButton = ({ style, ...rest }: ButtonProps) => (
  <MbButton type="custom" titleSize="medium" {...rest} style={[styles.button, styles.side, style]} titleStyle={styles.ink} />
);

interface SmallButtonProps extends Omit<ComponentProps<typeof Touchable>, 'style' | 'children'> {
  title: string;
  color?: string;
  /** A filled button, for the step that most people want. */
  isMain?: boolean;
  /** A grey button, for a step that few people want. */
  quiet?: boolean;
}

/** A small button, for what can be done about one order in a list and the like. It takes taps around its edge as well. */
export const SmallButton = ({ title, color = accentColor, isMain, quiet, ...rest }: SmallButtonProps) => (
  <Touchable {...rest} style={styles.area}>
    <View style={[styles.small, { borderColor: color }, quiet && styles.side, isMain && [styles.main, accentGround]]}>
      <Words size="small" color={isMain ? 'white' : quiet ? textColor : color} strong={!quiet}>
        {title}
      </Words>
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  button: { minHeight: 48, paddingVertical: 4, borderRadius: 24 },
  side: { paddingHorizontal: 12, borderWidth: 1, borderColor: lineColor, backgroundColor: 'white' },
  ink: { color: inkColor },
  area: { minWidth: 44, minHeight: 44, justifyContent: 'center' },
  small: { alignItems: 'center', paddingHorizontal: 12, paddingVertical: 5, borderWidth: 1, borderRadius: 16, backgroundColor: 'white' },
  // This button has no border: more padding makes it as large as the others.
  main: { paddingHorizontal: 13, paddingVertical: 6, borderWidth: 0 },
});
