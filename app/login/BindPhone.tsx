import { StyleSheet } from 'react-native';
import { MainButton } from '#/app/MainButton';
import { GetVerificationCode, MbNavigationBar } from '#/framework/components';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';
import { WeChatUtils } from '#/framework/function/wechat/WeChatUtils';
import { resetInitialRoute } from '#/framework/runtime/navigation/navigation';
import { alert } from '#/framework/runtime/overlays/Alert5';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { handlers } from '#/framework/runtime/page/handlers';
import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import { Field } from '#/framework/screens/login/Field';
import { Form } from '#/framework/screens/login/Form';

type BindPhone = PageWith<{ state: { phone?: string } }>;

/** A WeChat account signs in for the first time: which member is it? */
export default page<BindPhone>({
  look: { pageBackgroundColor: 'white' },
  handlers: handlers<BindPhone>({
    onChangeText_jPx1UOZN(phone: string) {
      this.setState({ phone });
    },

    /** "立即绑定" */
    onPress_IxmPess0() {
      const phone = this.MbTextInput_jPx1UOZN.getValue();
      const captcha = this.MbTextInput_WrgMrhwo.getValue();
      if (!phone || !captcha) return MessageManager.error(t('Login_hintPhoneOrCodeEmpty'));
      return WeChatUtils.bind(phone, captcha, {
        deployId: this.getParams()?.deployId,
        callback: ({ success, msg, message }) => {
          if (!success) alert(t('common_hint'), msg ?? message);
          // A sign-in that lies over a page ends where it began.
          else if (DefaultTheme.LoginModal?.renderView) this.goBack();
          else resetInitialRoute();
        },
      });
    },
  }),

  render() {
    return (
      <>
        <MbNavigationBar id="MbNavigationBar_lSVhXYMu" title={t('Login_phoneBind')} />
        <Form>
          <Field
            id="MbTextInput_jPx1UOZN"
            label={t('Login_phone')}
            placeholder={t('Login_inputPhone')}
            keyboardType="phone-pad"
            autoComplete="tel"
          />
          <Field
            id="MbTextInput_WrgMrhwo"
            label={t('Login_verificationCode')}
            placeholder={t('Login_inputCodePlaceHolder')}
            keyboardType="number-pad"
            autoComplete="one-time-code"
            onConfirm={() => this.MbButton_IxmPess0.press()}
          >
            <GetVerificationCode phone={this.state.phone} afterOnPress={() => this.MbTextInput_jPx1UOZN.focus()} />
          </Field>
          <MainButton id="MbButton_IxmPess0" title={t('Login_bindNow')} style={styles.button} />
        </Form>
      </>
    );
  },
});

const styles = StyleSheet.create({
  button: { marginTop: 24 },
});
