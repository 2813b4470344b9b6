import { StyleSheet, View } from 'react-native';
import { MainButton } from '#/app/MainButton';
import { MbKeyboard, Words } from '#/framework/components';
import { MbScrollView } from '#/framework/components/list/MbScrollView';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { md5 } from '#/framework/core/values/md5';
import { page } from '#/framework/runtime/page/MbComponent';
import handlers, { passwordLength } from '../func/JiaoYiMiMaJianPan';

interface KeypadProps {
  /** Gets the digest of the whole password. */
  okFn?: (digest: string) => void;
}

/** 交易密码键盘: stands in pages that take payments. They run its `reset` whenever they show it. */
export default page<KeypadProps>({
  handlers,

  render() {
    const { digits, message } = this.state;
    return (
      <MbScrollView contentContainerStyle={styles.content}>
        <View accessibilityLabel={`已输入${digits.length}位`} style={styles.cells}>
          {Array.from({ length: passwordLength }, (_, index) => (
            <View key={index} style={[styles.cell, index > 0 && styles.line]}>
              <Words size="large">{index < digits.length ? '*' : ''}</Words>
            </View>
          ))}
        </View>
        <Words size="small" color={DefaultTheme.getSysColor('danger')} style={styles.message}>
          {message}
        </Words>
        <MbKeyboard
          randomNumber
          onPress={(digit) => this.callEventFunc('addDigit', digit)}
          onDelete={() => this.callEventFunc('removeDigit')}
        />
        <MainButton
          title="确认"
          disabled={digits.length < passwordLength}
          onPress={() => this.props.okFn?.(md5(digits))}
          style={styles.confirm}
        />
      </MbScrollView>
    );
  },
});

const styles = StyleSheet.create({
  content: { paddingBottom: 16 },
  cells: { flexDirection: 'row', alignSelf: 'center', marginTop: 12, borderWidth: 1, borderColor: '#999', borderRadius: 8 },
  cell: { width: 50, height: 50, alignItems: 'center', justifyContent: 'center' },
  line: { borderLeftWidth: 1, borderLeftColor: '#e6e6e6' },
  message: { minHeight: 32, paddingVertical: 6, textAlign: 'center' },
  confirm: { marginHorizontal: 16, marginTop: 16 },
});
