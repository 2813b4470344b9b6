import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { MbTextInput } from '#/framework/components';
import { withinLimit } from '#/framework/components/input/typingLimit';
import { Card } from '#/pages/shared/Card';

const limit = 100;

/** What the buyer has to say about the orders: one remark goes with all of them. */
export function Remark({ onChange }: { onChange: (text: string) => void }) {
  const [text, setText] = useState('');
  const change = (typed: string) => {
    const next = withinLimit(typed, limit);
    setText(next);
    onChange(next);
  };
  return (
    <Card title="订单备注">
      <MbTextInput
        accessibilityLabel="订单备注"
        placeholder="请输入"
        rowsNum={3}
        value={text}
        onChangeText={change}
        style={styles.box}
      />
      <Text style={styles.count}>
        {text.length}/{limit}
      </Text>
    </Card>
  );
}

const styles = StyleSheet.create({
  box: { marginTop: 8, borderRadius: 8, backgroundColor: '#f5f5f7' },
  count: { marginTop: 6, color: '#999', fontSize: 12, textAlign: 'right' },
});
