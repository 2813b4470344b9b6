import { StyleSheet, View } from 'react-native';
import { lineColor, quietColor } from '#/app/colors';
import { MbKeyboard, Words } from '#/framework/components';
import { usePage } from '#/framework/runtime/page/holder';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import { passwordLength } from '../../func/JiaoYiMiMaJianPan';

type EntryPage = PageWith<{ state: { digits: string } }>;

/** A star for each digit that the page has taken. The digits themselves are never shown. */
export function PasswordCells() {
  const { digits } = usePage<EntryPage>().state;
  return (
    <View role="img" accessibilityLabel={`已输入${digits.length}位`} style={styles.cells}>
      {Array.from({ length: passwordLength }, (_, index) => (
        <View key={index} style={[styles.cell, index > 0 && styles.line]}>
          <Words size="large">{index < digits.length ? '*' : ''}</Words>
        </View>
      ))}
    </View>
  );
}

/** The keys that fill the page's `digits`. Fast fingers press the next key before the last digit is drawn. */
export function PasswordKeys() {
  const page = usePage<EntryPage>();
  const change = (turn: (digits: string) => string) =>
    page.setState(({ digits }) => ({ digits: turn(digits) }));
  return (
    <MbKeyboard
      type="number"
      randomNumber
      onPress={(digit) => change((digits) => (digits + digit).slice(0, passwordLength))}
      onDelete={() => change((digits) => digits.slice(0, -1))}
    />
  );
}

const styles = StyleSheet.create({
  cells: { flexDirection: 'row', alignSelf: 'center', marginTop: 12, borderWidth: 1, borderColor: quietColor, borderRadius: 8 },
  cell: { width: 50, height: 50, alignItems: 'center', justifyContent: 'center' },
  line: { borderLeftWidth: 1, borderLeftColor: lineColor },
});
