/*
 * Pairs a phone field with a code field whose button requests the code for the typed number. The
 * caller's props come after the defaults and replace them.
 */
import type { ComponentProps } from 'react';
import { GetVerificationCode } from '#/framework/components';
import { usePage } from '#/framework/runtime/page/holder';
import { Field } from '#/framework/screens/login/Field';

type FieldProps = ComponentProps<typeof Field> & { id: `MbTextInput_${string}` };

/** The fields for a phone number, and for the code that is sent to it. */
export function PhoneFields({ phone, code }: { phone: FieldProps; code: FieldProps }) {
  const page = usePage();
  // Looked up at the time of the press, since the field is not yet on the page during the first
  // rendering.
  const number = () => page[phone.id];
  return (
    <>
      <Field placeholder="输入手机号" keyboardType="phone-pad" autoComplete="tel" {...phone} />
      <Field placeholder="输入短信验证码" keyboardType="number-pad" autoComplete="one-time-code" {...code}>
        <GetVerificationCode phone={() => number().getValue()} afterOnPress={() => number().focus()} />
      </Field>
    </>
  );
}
