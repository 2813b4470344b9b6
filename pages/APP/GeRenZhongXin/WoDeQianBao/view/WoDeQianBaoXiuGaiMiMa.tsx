/*
 * Shows boxes for a new payment password above a button. The page is given no handlers, state or
 * datasets: the signs typed live in the state of SignBoxes alone and are gone once it unmounts.
 */
import { StyleSheet } from 'react-native';
import { MainButton } from '#/app/MainButton';
import { MbNavigationBar, MbScrollView, Words } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { Card } from '#/pages/shared/layout/Card';
import { Foot } from '#/pages/shared/layout/Foot';
import { SignBoxes } from './password/SignBoxes';

/** 修改密码: sends nothing. A password changes by being set anew. */
export default page({
  render: () => (
    <>
      <MbNavigationBar title="修改密码" />
      <MbScrollView contentContainerStyle={styles.content}>
        <Card title="设置新支付密码">
          <Words quiet>请设置XXXX支付密码，用于交易验证</Words>
          <SignBoxes />
        </Card>
      </MbScrollView>
      <Foot>
        <MainButton title="下一步" />
      </Foot>
    </>
  ),
});

const styles = StyleSheet.create({ content: { padding: 12 } });
