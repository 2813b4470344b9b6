import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { accentGround } from '#/app/colors';
import { MbButton } from '#/framework/components/button/MbButton';

type ButtonProps = ComponentProps<typeof MbButton>;

/** What a screen is there for. */
export const MainButton = ({ style, titleStyle, ...rest }: ButtonProps) => (
  <MbButton
    type="solid"
    interval={200}
    {...rest}
    style={[styles.button, accentGround, style]}
    titleStyle={[styles.title, titleStyle]}
  />
);

/** What else it offers, at the main button's side. */
export const SideButton = ({ style, ...rest }: ButtonProps) => (
  <MbButton type="custom" {...rest} style={[styles.button, styles.side, style]} titleStyle={styles.sideTitle} />
);

const styles = StyleSheet.create({
  button: { height: 48, borderRadius: 24 },
  title: { fontSize: 16, fontWeight: '600' },
  side: { paddingHorizontal: 12, borderWidth: 1, borderColor: '#d9d9e0', backgroundColor: 'white' },
  sideTitle: { color: '#222', fontSize: 16 },
});
