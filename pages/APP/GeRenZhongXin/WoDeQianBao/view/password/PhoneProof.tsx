import { StyleSheet } from 'react-native';
import { GetVerificationCode } from '#/framework/components';
import { usePage } from '#/framework/runtime/page/holder';
import { Field } from '#/framework/screens/login/Field';
import { Card } from '#/pages/shared/layout/Card';
import type { ProofPage } from '../../func/changePassword';

interface PhoneProofProps {
  phone?: string | null;
  /** Runs when the member begins to type the code. */
  onFocus?: () => void;
}

/** Sends a code to the member's own phone. What he types in is the page's `code`. */
export function PhoneProof({ phone, onFocus }: PhoneProofProps) {
  const page = usePage<ProofPage>();
  return (
    <Card style={styles.card}>
      <Field label="手机号:" value={phone} placeholder="输入手机号" editable={false} />
      <Field
        label="验证码:"
        value={page.state.code}
        placeholder="输入短信验证码"
        keyboardType="number-pad"
        autoComplete="one-time-code"
        inputLimit={6}
        onFocus={onFocus}
        onChangeText={(code: string) => page.setState({ code })}
      >
        <GetVerificationCode phone={phone ?? ''} />
      </Field>
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: 12 } });
