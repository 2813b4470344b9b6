/*
 * Lays out the sign-in by code: phone and code fields, the button and the way to the registration.
 * Confirming the code field presses the same button, so both ways run through one press handler.
 */
import { StyleSheet } from 'react-native';
import { PhoneFields } from '#/app/login/PhoneFields';
import { MainButton } from '#/app/MainButton';
import { page } from '#/framework/runtime/page/MbComponent';
import { Form } from '#/framework/screens/login/Form';
import handlers from '../func/DuanXinDengLu';
import { NoAccount } from './parts/NoAccount';

/** 短信登录 */
export default page({
  handlers,
  look: { pageBackgroundColor: 'white' },
  pushes: {
    MbPushData_XxCaDawh: { page: 'ShouYe', navigationType: 'replace' },
    MbPushData_vIwNehly: { page: 'ZhuCe' },
  },

  // A method and not an arrow function, because the code field's callback finds the button on this
  // page through `this`.
  render() {
    return (
      <Form>
        <PhoneFields
          phone={{ id: 'MbTextInput_cKiLD4KK', label: '手机号:' }}
          code={{ id: 'MbTextInput_ngXFkgJ1', label: '验证码:', onConfirm: () => this.MbButton_Y71fBi4j.press() }}
        />
        <MainButton id="MbButton_Y71fBi4j" title="短信登录" style={styles.button} />
        <NoAccount id="MbText_xYGKZu6U" />
      </Form>
    );
  },
});

const styles = StyleSheet.create({
  button: { marginTop: 12 },
});
