/*
 * Shows a form for a code sent to a phone. The masked number and the 00:36 are fixed words in the
 * markup, so no timer runs and no record is loaded. The signs typed stay within SignBoxes, as the
 * page itself keeps no state.
 */
import { StyleSheet } from 'react-native';
import { MainButton } from '#/app/MainButton';
import { MbNavigationBar, MbScrollView, Words } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { Card } from '#/pages/shared/layout/Card';
import { Foot } from '#/pages/shared/layout/Foot';
import { SignBoxes } from './password/SignBoxes';

/** 验证手机: sends nothing. */
export default page({
  render: () => (
    <>
      <MbNavigationBar title="验证手机" />
      <MbScrollView contentContainerStyle={styles.content}>
        <Card title="验证您的手机">
          <Words quiet>请输入发送至 134*****888 的 4 位验证码</Words>
          <SignBoxes />
          <Words quiet style={styles.again}>
            00:36 后重新获取
          </Words>
        </Card>
      </MbScrollView>
      <Foot>
        <MainButton title="验证" />
      </Foot>
    </>
  ),
});

const styles = StyleSheet.create({
  content: { padding: 12 },
  again: { marginTop: 12 },
});
