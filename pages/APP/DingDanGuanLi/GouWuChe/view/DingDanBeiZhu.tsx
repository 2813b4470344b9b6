import { StyleSheet, Text, View } from 'react-native';
import { accentColor } from '#/app/colors';
import { MbNavigationBar, MbTextInput } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import handlers, { hint } from '../func/DingDanBeiZhu';

/** 订单备注: for whoever opens it with a remark, and takes the new one. */
export default page({
  handlers,
  look: { pageBackgroundColor: 'white', useSafeArea: true, statusBarStyle: 'dark-content' },

  render() {
    return (
      <>
        <MbNavigationBar
          title="备注"
          backgroundColor="white"
          rightItems={[{ title: '完成', color: accentColor, onPress: () => this.callEventFunc('finish') }]}
        />
        <View style={styles.content}>
          <MbTextInput
            id="MbTextInput_remark"
            accessibilityLabel="备注"
            placeholder="请输入内容"
            rowsNum={0}
            onEndEditing={(text) => this.callEventFunc('judge', text)}
            style={styles.box}
            inputStyle={styles.input}
          />
          <Text style={styles.hint}>{hint}</Text>
        </View>
      </>
    );
  },
});

const styles = StyleSheet.create({
  content: { gap: 8, padding: 16 },
  box: { alignItems: 'flex-start', height: 200, borderRadius: 12, backgroundColor: '#f5f5f7' },
  input: { height: '100%' },
  hint: { color: '#999', fontSize: 13, textAlign: 'right' },
});
