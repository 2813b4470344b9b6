import { StyleSheet } from 'react-native';
import { paleGround } from '#/app/colors';
import { MbTextInput } from '#/framework/components';
import { Card } from '#/pages/shared/layout/Card';

/** What the buyer has to say about the orders: one remark goes with all of them. */
export const Remark = ({ text, onChange }: { text: string; onChange: (text: string) => void }) => (
  <Card title="订单备注">
    <MbTextInput
      accessibilityLabel="订单备注"
      placeholder="请输入"
      rowsNum={3}
      inputLimit={100}
      defaultValue={text}
      showWordCount
      onChangeText={onChange}
      style={styles.box}
    />
  </Card>
);

const styles = StyleSheet.create({
  box: { marginTop: 8, borderRadius: 8, backgroundColor: paleGround },
});
