/*
 * Lays out the form on which a friend registers, while the handlers do the work. The two are tied
 * by ids: the ending after the underscore in `MbButton_TJxTEYsy` is that of `onPress_TJxTEYsy`,
 * and the handler reads both inputs by their full ids. Changing an id here alone breaks that tie.
 * After the server has answered, the handler pushes `MbPushData_ZGOjyQBd`, which replaces this
 * page, so going back does not return to the filled form.
 */
import { StyleSheet, View } from 'react-native';
import { accentColor } from '#/app/colors';
import { PhoneFields } from '#/app/login/PhoneFields';
import { MainButton, SideButton } from '#/app/MainButton';
import { MbScrollView, Touchable, Words } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { BrowserHead } from '#/pages/shared/invitations/BrowserHead';
import { GiftHead } from '#/pages/shared/invitations/GiftHead';
import { Card } from '#/pages/shared/layout/Card';
import { Foot } from '#/pages/shared/layout/Foot';
import { HeadGround } from '#/pages/shared/layout/HeadGround';
import handlers from '../func/H5YaoQingHaoYou';
import { Benefits } from './parts/Benefits';

/** The page to which a member's link leads. His friends register here, in any browser. */
export default page({
  handlers,
  look: { statusBarStyle: 'light-content' },
  pushes: { MbPushData_ZGOjyQBd: { page: 'H5ZhuCeChengGong', navigationType: 'replace' } },

  // A method and not an arrow function, because `onConfirm` below needs the page as `this`.
  render() {
    return (
      <>
        <BrowserHead title="Anvor之家" />
        <MbScrollView contentContainerStyle={styles.content}>
          <HeadGround scrolls />
          <GiftHead heading="优享会员专属折扣">
            <Words color="white">更多健康权益等你来领～</Words>
          </GiftHead>
          <Card>
            <View role="form" style={styles.form}>
              <PhoneFields
                phone={{
                  id: 'MbTextInput_ZbaFt5Qs',
                  accessibilityLabel: '手机号',
                  placeholder: '请输入手机号',
                  icon: { type: 'iconfont_pelv', name: 'icon-shouji' },
                }}
                code={{
                  id: 'MbTextInput_W8WV3hqT',
                  accessibilityLabel: '验证码',
                  placeholder: '请输入验证码',
                  // Confirming the code presses the button itself, so it takes the same way as a
                  // tap, with the same checks for an empty phone or code. The button is looked up
                  // only at that moment, when it has long been drawn.
                  onConfirm: () => this.MbButton_TJxTEYsy.press(),
                }}
              />
              <MainButton id="MbButton_TJxTEYsy" title="提交" />
              <Touchable id="MbText_Sihp9udE" style={styles.way}>
                <Words quiet>
                  已有账号，<Words color={accentColor}>立即下载 &gt;</Words>
                </Words>
              </Touchable>
            </View>
          </Card>
          <Benefits />
        </MbScrollView>
        <Foot summary={<Words>已下载APP，一卡享全能特权</Words>}>
          <SideButton id="MbGridRow_pj2cliYq" title="立即打开" />
        </Foot>
      </>
    );
  },
});

/**
 * `way` keeps 44 of height for the finger, and its margin of -8 takes back part of the room this
 * adds at the foot of the form.
 */
const styles = StyleSheet.create({
  content: { gap: 12, padding: 12, paddingTop: 0 },
  form: { gap: 12 },
  way: { alignItems: 'center', justifyContent: 'center', minHeight: 44, marginBottom: -8 },
});
