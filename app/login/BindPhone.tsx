/*
 * Binds a phone number to a WeChat account. `render` places two inputs and a button under fixed
 * ids, and the handler reads the inputs from the page by those same ids, so an id has to change in
 * both places at once. What is typed goes through `WeChatUtils.bind`, whose callback decides
 * whether the member stays here or is led on.
 */
import { StyleSheet } from 'react-native';
import { PhoneFields } from '#/app/login/PhoneFields';
import { MainButton } from '#/app/MainButton';
import { MbNavigationBar } from '#/framework/components';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';
import { WeChatUtils } from '#/framework/function/wechat/WeChatUtils';
import { resetInitialRoute } from '#/framework/runtime/navigation/navigation';
import { refuse } from '#/framework/runtime/overlays/Alert5';
import { handlers } from '#/framework/runtime/page/handlers';
import { page } from '#/framework/runtime/page/MbComponent';
import { Form } from '#/framework/screens/login/Form';

/** Asks for the member's phone number when a WeChat account signs in for the first time. */
export default page({
  look: { pageBackgroundColor: 'white' },
  handlers: handlers({
    /** "立即绑定" */
    onPress_IxmPess0() {
      const phone = this.MbTextInput_jPx1UOZN.getValue();
      const captcha = this.MbTextInput_WrgMrhwo.getValue();
      // An empty number or code ends here with one shared hint, before anything is sent.
      if (!phone || !captcha) return refuse(t('Login_hintPhoneOrCodeEmpty'));
      return WeChatUtils.bind(phone, captcha, {
        deployId: this.getParams()?.deployId,
        // A refusal leaves the page open with its entries, so the member can try again. `msg` is
        // shown first, and `message` only where `msg` is null or undefined.
        callback: ({ success, msg, message }) => {
          if (!success) refuse(msg ?? message, t('common_hint'));
          // A sign-in that has opened over a page leads back to that page.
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
          <PhoneFields
            phone={{ id: 'MbTextInput_jPx1UOZN', label: t('Login_phone'), placeholder: t('Login_inputPhone') }}
            code={{
              id: 'MbTextInput_WrgMrhwo',
              label: t('Login_verificationCode'),
              placeholder: t('Login_inputCodePlaceHolder'),
              // Confirming the code presses the button, so the keyboard does not need a second way
              // of sending.
              onConfirm: () => this.MbButton_IxmPess0.press(),
            }}
          />
          <MainButton id="MbButton_IxmPess0" title={t('Login_bindNow')} style={styles.button} />
        </Form>
      </>
    );
  },
});

const styles = StyleSheet.create({
  button: { marginTop: 24 },
});
