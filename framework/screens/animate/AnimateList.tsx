/*
 * Lists the animation demonstrations as numbered rows, and a tap on a row opens its screen by
 * route name.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { MbNavigationBar } from '#/framework/components/bar/MbNavigationBar';
import { PressArea } from '#/framework/components/button/PressArea';
import { Words } from '#/framework/runtime/layout/Words';
import { page } from '#/framework/runtime/page/MbComponent';

/**
 * Each `route` must be a key of AnimateRoutes, and must be unique here, since it is also the React
 * key. The order gives the numbers: the first row reads "1.ScrollView动画1".
 */
const demonstrations = [
  { title: 'ScrollView动画1', route: 'ScrollViewAnimate1' },
  { title: 'Pan动画', route: 'PanAnimate' },
  { title: '移动动画', route: 'MoveAnimate' },
  { title: 'TransparentAnimate', route: 'TransparentAnimate' },
  { title: 'RotateAnimate', route: 'RotateAnimate' },
  { title: 'ScaleAnimate', route: 'ScaleAnimate' },
  { title: 'InputAnimate', route: 'InputAnimate' },
  { title: 'KeyboardAnimate', route: 'KeyboardAnimate' },
];

export default page({
  look: { pageBackgroundColor: 'white' },

  // A method and not an arrow function, because the rows reach `navigate` through `this`.
  render() {
    return (
      <>
        <MbNavigationBar title="动画" />
        <ScrollView>
          {demonstrations.map(({ title, route }, index) => (
            <PressArea key={route} onPress={() => this.navigate(route)} style={styles.row}>
              <Words>{`${index + 1}.${title}`}</Words>
            </PressArea>
          ))}
        </ScrollView>
      </>
    );
  },
});

const styles = StyleSheet.create({
  row: { height: 50, justifyContent: 'center', paddingHorizontal: 16, borderBottomWidth: 1, borderBottomColor: '#f3f3f3' },
});
