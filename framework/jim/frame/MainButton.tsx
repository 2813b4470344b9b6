/*
 * Wraps `MbButton` with a type and title size that the caller's props can replace, and lays the
 * caller's `style` last, over the margins and `mainGround`.
 */
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { MbButton } from '#/framework/components/button/MbButton';
import { JIMConfig } from '#/framework/jim/JIMConfig';

/** The button for the main step of a screen. */
export const MainButton = (props: ComponentProps<typeof MbButton>) => (
  <MbButton type="solid" titleSize="medium" {...props} style={[styles.button, JIMConfig.mainGround, props.style]} />
);

const styles = StyleSheet.create({
  button: { minHeight: 48, marginHorizontal: 12, marginTop: 24 },
});
