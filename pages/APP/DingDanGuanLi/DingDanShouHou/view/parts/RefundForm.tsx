/*
 * Draws the form of an application: amount, reason, description and pictures. The last two are
 * bound to MbDataSet_IBwPammw by field name. The amount and the reason are only displayed from
 * props: a press on the reason row calls chooseReason, and the choice comes back as a new reason.
 */
import { StyleSheet } from 'react-native';
import { faintColor } from '#/app/colors';
import { Icon5, Words } from '#/framework/components';
import { MbForm, MbFormField } from '#/framework/form';
import { FieldFrame } from '#/framework/form/FieldFrame';
import { MbFormPictures } from '#/framework/form/more';
import { Price } from '#/pages/shared/goods/Price';

interface RefundFormProps {
  /**
   * Display only: on submitting, the handler works out FM1 again from the order's lines.
   */
  money: number;
  /**
   * While it is null or undefined, the row shows its prompt in the quiet style.
   */
  reason?: string | null;
  chooseReason: () => void;
}

/** The form with the amount that the buyer gets back, and his reason. */
export const RefundForm = ({ money, reason, chooseReason }: RefundFormProps) => (
  <MbForm dataset="MbDataSet_IBwPammw" style={styles.form}>
    <FieldFrame title="退款金额：" isInForm isRequired={false} isVertical={false}>
      <Price money={money} />
    </FieldFrame>
    <FieldFrame title="退款原因" isInForm isRequired isVertical={false} onPress={chooseReason}>
      <Words size="medium" quiet={!reason} style={styles.reason}>
        {reason ?? '点击选择退款原因'}
      </Words>
      <Icon5 type="ii" name="chevron-forward" size={16} color={faintColor} />
    </FieldFrame>
    <MbFormField field="FNOTE" hiddenTitle rowsNum={5} placeholder="您可以在这里详细描述商品的问题" />
    <MbFormPictures field="FFILE" hiddenTitle fileNum={3} prompt="上传凭证" unit="条凭证" />
  </MbForm>
);

const styles = StyleSheet.create({
  form: { marginHorizontal: 0, marginTop: 0 },
  reason: { flex: 1 },
});
