/*
 * Draws a rounded bar with an icon, a text input and a small button; the text typed is not kept in
 * any state here.
 */
import { StyleSheet, View } from 'react-native';
import { faintColor } from '#/app/colors';
import { SmallButton } from '#/app/MainButton';
import { Icon5, MbTextInput } from '#/framework/components';

/** The box for redeem codes. Its button does nothing yet. */
export const RedeemCode = () => (
  <View style={styles.bar}>
    <Icon5 type="iconfont_dreva" name="icon-duihuanquan" size={26} color={faintColor} />
    <MbTextInput accessibilityLabel="兑换码" placeholder="请输入兑换码" style={styles.input} />
    <SmallButton title="兑换" />
  </View>
);

/**
 * flex: 1 gives the input the width that the icon and the button leave over.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginHorizontal: 12,
    marginTop: 12,
    paddingHorizontal: 14,
    borderRadius: 24,
    backgroundColor: 'white',
  },
  input: { flex: 1 },
});
