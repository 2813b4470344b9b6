/*
 * Tells the member that the application has gone out and what happens next. It sends and loads
 * nothing; its one button goes back.
 */
import { StyleSheet, View } from 'react-native';
import { MainButton } from '#/app/MainButton';
import { Icon5, Words } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';

/** 退卡申请提交成功: lies over the page that has sent the application, and leaves with it. */
export default page({
  render() {
    return (
      <View style={styles.card}>
        <Icon5 type="ii" name="checkmark-circle" size={64} />
        <Words size="large" strong>
          退卡申请提交成功
        </Words>
        <Words quiet style={styles.text}>
          您的退卡申请已提交成功，我们将在72小时内完成审核，届时将会扣除相关手续费，退卡金额将进入您的账户。
        </Words>
        <MainButton title="返回" onPress={() => this.goBack()} style={styles.button} />
      </View>
    );
  },
});

/**
 * The card brings its own white ground because it lies over another page. Without `alignSelf` the
 * centred card would shrink the button to its title.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 12, margin: 32, padding: 24, borderRadius: 12, backgroundColor: 'white' },
  text: { textAlign: 'center' },
  button: { alignSelf: 'stretch', marginTop: 8 },
});
