/*
 * Takes a password on its own keys and hands its digest to the page around it. The digits stay in
 * this page's state. The outer page judges the digest and answers through `reset`, which empties
 * the cells and shows its message.
 */
import { StyleSheet } from 'react-native';
import { MainButton } from '#/app/MainButton';
import { Words } from '#/framework/components';
import { MbScrollView } from '#/framework/components/list/MbScrollView';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { md5 } from '#/framework/core/values/md5';
import { page } from '#/framework/runtime/page/MbComponent';
import handlers, { passwordLength, type Keypad } from '../func/JiaoYiMiMaJianPan';
import { PasswordCells, PasswordKeys } from './password/PasswordEntry';

/** 交易密码键盘: stands in pages that take payments. They run its `reset` whenever they show it. */
export default page<Keypad>({
  handlers,
  state: { digits: '', message: '' },

  render() {
    // The button waits for `passwordLength` digits, so five digits never reach `okFn`.
    const { digits, message } = this.state;
    return (
      <MbScrollView contentContainerStyle={styles.content}>
        <PasswordCells />
        <Words size="small" color={DefaultTheme.getSysColor('danger')} style={styles.message}>
          {message}
        </Words>
        <PasswordKeys />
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

/**
 * The message keeps its height while it is empty, so a short one does not push the keys down.
 */
const styles = StyleSheet.create({
  content: { paddingBottom: 16 },
  message: { minHeight: 32, paddingVertical: 6, textAlign: 'center' },
  confirm: { marginHorizontal: 16, marginTop: 16 },
});
