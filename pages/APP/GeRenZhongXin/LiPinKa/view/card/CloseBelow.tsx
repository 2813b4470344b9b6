/*
 * Draws a round button with a cross that calls the close it is given; what is hidden by that is up
 * to whoever passes it in.
 */
import { StyleSheet } from 'react-native';
import { darkVeil } from '#/app/colors';
import { Icon5, PressArea } from '#/framework/components';

/** A cross that closes what lies above it, over the dimmed page. */
export const CloseBelow = ({ close }: { close?: () => void }) => (
  <PressArea accessibilityLabel="关闭" onPress={close} style={styles.area}>
    <Icon5 type="ii" name="close" size={24} color="white" />
  </PressArea>
);

/**
 * The radius of 22 is half of the 44 by 44 area, which makes it a circle.
 */
const styles = StyleSheet.create({
  area: {
    alignSelf: 'center',
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: 16,
    borderRadius: 22,
    backgroundColor: darkVeil,
  },
});
