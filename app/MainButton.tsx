import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { MbButton } from '#/framework/components/MbButton';

/** What a screen is there for. */
export const MainButton = ({ style, titleStyle, ...rest }: ComponentProps<typeof MbButton>) => (
  <MbButton
    type="solid"
    interval={200}
    useAngle
    angle={270}
    colors={['#7948ea', '#ac33c1']}
    {...rest}
    style={[styles.button, style]}
    titleStyle={[styles.title, titleStyle]}
  />
);

const styles = StyleSheet.create({
  button: { height: 48, borderRadius: 24 },
  title: { fontSize: 16, fontWeight: '600' },
});
