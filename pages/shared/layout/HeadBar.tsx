import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { MbNavigationBar } from '#/framework/components';
import { HeadGround } from '#/pages/shared/layout/HeadGround';

/** The bar of a page with a violet head. The content below it begins with the rest of the violet: a scrolling `HeadGround`. */
export const HeadBar = (props: ComponentProps<typeof MbNavigationBar>) => (
  <View style={styles.bar}>
    <HeadGround />
    <MbNavigationBar backgroundColor="transparent" textColor="white" {...props} />
  </View>
);

const styles = StyleSheet.create({ bar: { overflow: 'hidden' } });
