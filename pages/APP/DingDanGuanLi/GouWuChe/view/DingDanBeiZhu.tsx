/*
 * Draws the page on which a remark is written: a title bar with a finishing button, a tall text
 * box, and the length limit below it. The hint is imported from the handlers, where the same
 * constant also sets the check, so the number shown and the number enforced cannot drift apart.
 * The handlers reach the box by its id, so both must change together.
 */
import { StyleSheet, View } from 'react-native';
import { accentColor, paleGround } from '#/app/colors';
import { MbNavigationBar, MbTextInput, Words } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import handlers, { hint } from '../func/DingDanBeiZhu';

/** 订单备注. The opener hands over a remark, and gets the new one. */
export default page({
  handlers,
  look: { pageBackgroundColor: 'white' },

  render() {
    return (
      <>
        <MbNavigationBar
          title="备注"
          rightItems={[{ id: 'MbNavBarItem_finish', title: '完成', color: accentColor }]}
        />
        <View style={styles.content}>
          <MbTextInput
            id="MbTextInput_remark"
            accessibilityLabel="备注"
            placeholder="请输入内容"
            rowsNum={0}
            style={styles.box}
            inputStyle={styles.input}
          />
          <Words size="small" quiet style={styles.hint}>
            {hint}
          </Words>
        </View>
      </>
    );
  },
});

const styles = StyleSheet.create({
  content: { gap: 8, padding: 16 },
  box: { alignItems: 'flex-start', height: 200, borderRadius: 12, backgroundColor: paleGround },
  input: { height: '100%' },
  hint: { textAlign: 'right' },
});
