import { StyleSheet, View } from 'react-native';
import { accentColor, faintColor, paleAccent, quietColor } from '#/app/colors';
import { MainButton } from '#/app/MainButton';
import { Icon5, MbCheckBox, MbNavigationBar, MbScrollView, Words } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { Field } from '#/framework/screens/login/Field';
import { Card } from '#/pages/shared/layout/Card';
import { Foot } from '#/pages/shared/layout/Foot';

/** 实名认证: sends nothing, and keeps nothing. */
export default page({
  render: () => (
    <>
      <MbNavigationBar title="实名认证" />
      <MbScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <Words size="small" quiet>
          首次添加银行卡需先校验实名信息。个人信息强加密处理，保障个人隐私不泄露。
        </Words>
        <Card title="身份证照片" aside={<Words color={accentColor}>示例照片</Words>}>
          <Words quiet>确认该身份证照片是本人名下最新且有效的</Words>
          <View style={styles.sides}>
            <Side icon="person-outline" caption="上传人像面" />
            <Side icon="shield-checkmark-outline" caption="上传国徽面" />
          </View>
        </Card>
        <Card title="身份证信息" style={styles.fields}>
          <Words quiet>请上传身份证照片或手动输入信息</Words>
          <Field label="姓名" placeholder="请输入姓名" />
          {/* It may end in X. */}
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

/** Of the card, where its picture would be. */
const Side = ({ icon, caption }: { icon: string; caption: string }) => (
  <View style={styles.side}>
    <View style={styles.picture}>
      <Icon5 type="ii" name={icon} size={40} color={faintColor} />
      <View style={styles.camera}>
        <Icon5 type="iconfont_pelv" name="icon-xiangji" size={18} color="white" />
      </View>
    </View>
    <Words size="small" quiet>
      {caption}
    </Words>
  </View>
);

const styles = StyleSheet.create({
  content: { gap: 12, padding: 12 },
  sides: { flexDirection: 'row', gap: 12, marginTop: 12 },
  side: { flex: 1, alignItems: 'center', gap: 6 },
  picture: {
    width: '100%',
    aspectRatio: 1.58,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: paleAccent,
  },
  camera: {
    position: 'absolute',
    right: 8,
    bottom: 8,
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: accentColor,
  },
  fields: { gap: 12 },
  consent: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
});
