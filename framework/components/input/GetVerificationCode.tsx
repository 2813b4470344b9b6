import { Component } from 'react';
import { StyleSheet } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { KeyboardHelper } from '#/framework/components/input/KeyboardHelper';
import { validators } from '#/framework/components/input/validators';
import { CountDown } from '#/framework/components/time/CountDown';
import { uriconfig } from '#/framework/core/config';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';
import { request } from '#/framework/core/request';
import { Busy } from '#/framework/runtime/layout/Busy';
import { Words } from '#/framework/runtime/layout/Words';
import { alert } from '#/framework/runtime/overlays/Alert5';

interface VerificationProps {
  /** The phone number. A function is called when the button is pressed. */
  phone?: string | (() => string);
  /** Runs when the server has accepted the number and sends a code. */
  afterOnPress?: () => void;
  /** The seconds until the next code can be asked for. */
  countSeconds?: number | string;
}

/** Sends a code to the phone, and then rests: for a minute, unless it says how long. */
export class GetVerificationCode extends Component<VerificationProps, { isSending: boolean; seconds: number }> {
  state = { isSending: false, seconds: 0 };

  private countDown = new CountDown((seconds) => this.setState({ seconds }));
  private isAsked = false;
  private isRemoved = false;

  componentWillUnmount() {
    this.isRemoved = true;
    this.countDown.stop();
  }

  getCode = async () => {
    if (this.isAsked) return;
    this.isAsked = true;
    // The member may still be typing the number: this ends it, and the page gets the number first.
    await KeyboardHelper.dismissKeyboard();
    await new Promise((resolve) => setTimeout(resolve));
    if (this.isRemoved) return;
    const problem = await this.send();
    this.isAsked = false;
    if (problem) alert(t('common_hint'), problem);
  };

  /** Asks for a code. If none will come, answers why. */
  private async send(): Promise<string | undefined> {
    const { phone: given, afterOnPress, countSeconds = 59 } = this.props;
    const phone = typeof given === 'function' ? given() : given;
    if (!phone) return t('Login_hintInputPhone');
    if (!validators.mobile.test(phone)) return t('Login_hintInputPhoneError');
    this.setState({ isSending: true });
    afterOnPress?.();
    const asked = request({ url: uriconfig.getVerificationCode, method: 'POST', data: { phone }, ignoreError: true });
    const reply = await asked.catch((failure) => failure);
    this.setState({ isSending: false });
    if (reply.status !== 200) return reply.msg || reply.message;
    // The last second, which reads 0, counts too.
    const seconds = Number(countSeconds) + 1;
    this.setState({ seconds });
    this.countDown.start(seconds);
  }

  render() {
    const { isSending, seconds } = this.state;
    const isResting = seconds > 0;
    return (
      <PressArea disabled={isSending || isResting} onPress={this.getCode} style={styles.button}>
        {isSending ? (
          <Busy />
        ) : (
          <Words color={isResting ? '#666' : DefaultTheme.themeColor} style={styles.text}>
            {isResting ? t('Login_codeCountDown', { seconds: seconds - 1 }) : t('Login_getVerificationCode')}
          </Words>
        )}
      </PressArea>
    );
  }
}

const styles = StyleSheet.create({
  // Wide enough for its longest text, so that the input beside it keeps its width.
  button: { minWidth: 112, minHeight: 44, marginLeft: 8, alignItems: 'center', justifyContent: 'center' },
  text: { fontVariant: ['tabular-nums'] },
});
