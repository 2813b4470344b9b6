import { StyleSheet, Text, View } from 'react-native';
import { MainButton } from '#/app/MainButton';
import { MbKeyboard } from '#/framework/components';
import { MbScrollView } from '#/framework/components/list/MbScrollView';
import { md5 } from '#/framework/core/values/md5';
import { page } from '#/framework/runtime/page/MbComponent';
import { Words } from '#/pages/shared/Words';
import handlers, { passwordLength } from '../func/JiaoYiMiMaJianPan';

interface KeypadProps {
  /** Gets the digest of what was typed. */
  okFn?: (digest: string) => void;
}

/** 交易密码键盘: stands in pages that take payments. They run its `reset` whenever they show it. */
export default page<KeypadProps>({
  handlers,

  render() {
    const { digits } = this.state;
    return (
      <MbScrollView contentContainerStyle={styles.content}>
        <Words size="extra-large" style={styles.heading}>
          请输入支付密码
        </Words>
        <View accessibilityLabel={`已输入${digits.length}位`} style={styles.cells}>
          {Array.from({ length: passwordLength }, (_, index) => (
            <View key={index} style={[styles.cell, index > 0 && styles.line]}>
              <Text style={styles.digit}>{index < digits.length ? '*' : ''}</Text>
            </View>
          ))}
        </View>
        <MbKeyboard
          randomNumber
          onPress={(digit) => this.callEventFunc('addDigit', digit)}
          onDelete={() => this.callEventFunc('removeDigit')}
        />
        <MainButton title="确认" onPress={() => this.props.okFn?.(md5(digits))} style={styles.confirm} />
      </MbScrollView>
    );
  },
});

const styles = StyleSheet.create({
  content: { paddingBottom: 16 },
  heading: { margin: 16, color: '#222', fontWeight: 'bold' },
  cells: {
    flexDirection: 'row',
    alignSelf: 'center',
    marginBottom: 20,
    borderWidth: 1,
    borderColor: '#999',
    borderRadius: 8,
  },
  cell: { width: 50, height: 50, alignItems: 'center', justifyContent: 'center' },
  line: { borderLeftWidth: 1, borderLeftColor: '#e6e6e6' },
  digit: { color: '#222', fontSize: 24 },
  confirm: { marginHorizontal: 16, marginTop: 16 },
});
