/*
 * Lays out a form for proving one's identity: two sides of a card to upload, name and number,
 * consent, and a button at the foot. The page declares no state, datasets or handlers, so what it
 * draws is the same at each render.
 */
import { StyleSheet, View } from 'react-native';
import { accentColor, quietColor } from '#/app/colors';
import { MainButton } from '#/app/MainButton';
import { MbCheckBox, MbNavigationBar, MbScrollView, Words } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { Field } from '#/framework/screens/login/Field';
import { Card } from '#/pages/shared/layout/Card';
import { Foot } from '#/pages/shared/layout/Foot';
import { IdentityCard, SampleSide } from '#/pages/shared/member/IdentityCard';

/** 实名认证: sends nothing, and keeps nothing. */
export default page({
  // An arrow function has no `this` of the page. To read state or call the page from here, turn it
  // into a method, as in the pages that do so.
  render: () => (
    <>
      <MbNavigationBar title="实名认证" />
      <MbScrollView contentContainerStyle={styles.content}>
        <Words size="small" quiet>
          首次添加银行卡需先校验实名信息。个人信息强加密处理，保障个人隐私不泄露。
        </Words>
        <IdentityCard>
          <SampleSide side="上传人像面" />
          <SampleSide side="上传国徽面" />
        </IdentityCard>
        <Card title="身份证信息" style={styles.fields}>
          <Words quiet>请上传身份证照片或手动输入信息</Words>
          <Field label="姓名" placeholder="请输入姓名" />
          {/* The number of an identity card may end in X. */}
          <Field label="身份证" placeholder="请输入身份证号" inputType="idCard" inputLimit={18} />
        </Card>
        <View style={styles.consent}>
          <MbCheckBox text="我已同意并阅读" color={quietColor} />
          <Words color={accentColor}>《实名认证协议》</Words>
        </View>
      </MbScrollView>
      <Foot>
        <MainButton title="提交" />
      </Foot>
    </>
  ),
});

/**
 * Wrapping lets the name of the agreement move to a second line on a narrow screen.
 */
const styles = StyleSheet.create({
  content: { gap: 12, padding: 12 },
  fields: { gap: 12 },
  consent: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
});
