/*
 * Shows a box that can be dragged and returns to its place when let go. The movement is all in
 * DraggableView; `springsBack` asks for the return.
 */
import { StyleSheet, View } from 'react-native';
import { MbNavigationBar } from '#/framework/components/bar/MbNavigationBar';
import { DraggableView } from '#/framework/components/box/DraggableView';
import { Words } from '#/framework/runtime/layout/Words';
import { page } from '#/framework/runtime/page/MbComponent';

export default page({
  look: { pageBackgroundColor: 'white' },

  render: () => (
    <>
      <MbNavigationBar title="Pan动画" />
      <View style={styles.middle}>
        <Words size="medium" strong>
          拖动方块，松手后回到原位
        </Words>
        <DraggableView springsBack boxStyle={styles.box} />
      </View>
    </>
  ),
});

/**
 * `middle` centres the box, and so sets the place it returns to.
 */
const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  box: { backgroundColor: 'blue', borderRadius: 5 },
});
