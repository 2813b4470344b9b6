/*
 * Asks for consent to the user agreement and the privacy policy, on a card over a dimmed page.
 * Refusing calls `exitApp`, agreeing hands the page to `agree`, and the two links open the texts
 * without giving an answer.
 */
import { StyleSheet, View } from 'react-native';
import { accentColor, dimColor } from '#/app/colors';
import { MainButton, SideButton } from '#/app/MainButton';
import { openPolicy, type Policy } from '#/app/openPolicy';
import { Words } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { exitApp } from '#/platform/backButton';
import { agree } from '../func/YinSiTiaoKuanDanChuang';

/** 隐私条款弹窗: asks for consent to the agreements. */
export default page({
  look: { pageBackgroundColor: dimColor },

  // The card has no close button, so the choice is between the two buttons. `agree` is wrapped in
  // an arrow function because it needs this page.
  render() {
    return (
      <View style={styles.page}>
        <View style={styles.card}>
          <Words size="large" strong style={styles.title}>
            温馨提示
          </Words>
          <Words quiet>
            欢迎使用Anvor之家APP。为了保障您的权益，在使用本平台之前，请您认真阅读并充分理解
            <Link policy="UserPolicyContent">《Anvor之家用户协议》</Link>与
            <Link policy="PrivacyPolicyContent">《Anvor之家隐私权政策》</Link>
            。如您同意我们的政策内容，请点击同意并继续使用本软件。我们会不断完善技术和安全管理，保护您的个人信息。
          </Words>
          <View style={styles.buttons}>
            <SideButton title="拒绝" onPress={exitApp} style={styles.button} />
            <MainButton title="同意" onPress={() => agree(this)} style={styles.button} />
          </View>
        </View>
      </View>
    );
  },
});

/**
 * A text nested in a text flows on within the sentence and still takes its own press. The `Policy`
 * type lets the compiler reject a misspelt key.
 */
const Link = ({ policy, children }: { policy: Policy; children: string }) => (
  <Words accessibilityRole="link" color={accentColor} onPress={() => openPolicy(policy)}>
    {children}
  </Words>
);

/**
 * `flex: 1` gives both buttons the same width.
 */
const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', padding: 24 },
  card: { gap: 16, padding: 20, borderRadius: 16, backgroundColor: 'white' },
  title: { textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
