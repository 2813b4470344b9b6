/*
 * Collects where the money goes and sends the application. The chosen way lives in the state, the
 * account and names in the row that the handlers add on mounting, and the amount comes from the
 * wallet's record. The "提现" button and the float layout are tied to the handlers by their ids: a
 * press checks the input, saves the row, opens the float layout if the page is still there, and
 * then marks the wallet as frozen.
 */
import { StyleSheet, View } from 'react-native';
import { accentColor, alipayColor } from '#/app/colors';
import { MainButton } from '#/app/MainButton';
import { MbFloatLayout, MbNavigationBar, MbScrollView } from '#/framework/components';
import { validators } from '#/framework/components/input/validators';
import type { RowOf } from '#/framework/data/entity';
import { MbForm, MbFormField } from '#/framework/form';
import { page } from '#/framework/runtime/page/MbComponent';
import { balanceText, Price } from '#/pages/shared/goods/Price';
import { AwaitedCards } from '#/pages/shared/layout/AwaitedCards';
import { Card } from '#/pages/shared/layout/Card';
import { Foot } from '#/pages/shared/layout/Foot';
import { OwnRecord } from '#/pages/shared/layout/OwnRecord';
import { PayWay } from '#/pages/shared/paying/PayWay';
import { Payouts, PayoutWallet } from '../dataset/TuiKaShenQing';
import handlers, { type CardRefund, type Way } from '../func/TuiKaShenQing';
import ShenQingTiJiaoChengGong from './ShenQingTiJiaoChengGong';

/**
 * An untouched field may have no value. Without `?? ''` a regular expression would test the word
 * "undefined".
 */
const digitsOnly = [{ expr: (account: string) => validators.number.test(account ?? ''), exprMsg: () => '账号只能是数字' }];

/**
 * The name is more than a label: it is the value in the state, it is saved as `Ftype`, and the
 * handlers compare it with the same texts. Change it in all these places together.
 */
const ways: { name: Way; icon: string; color: string }[] = [
  { name: '支付宝', icon: 'logo-alipay', color: alipayColor },
  { name: '银行卡', icon: 'card-outline', color: accentColor },
];

/** 退卡申请: all that is in the wallet goes out. */
export default page<CardRefund>({
  handlers,
  saves: true,
  datasets: {
    MbDataSet_D0yKYiq5: { model: Payouts, autoTrim: true, fields: { Faccount: { validateList: digitsOnly } } },
    MbDataSet_dGfFUoa2: { model: PayoutWallet, action: 'autoAction' },
  },

  render() {
    // Undefined until a way is picked, and again when the choice is taken back. The bank's field
    // shows in that case too and goes only for "支付宝", for which the handler empties `FbankName`
    // before saving.
    const { way } = this.state;
    // The float layout stands outside `OwnRecord`, so it does not depend on what that shows for
    // the wallet.
    return (
      <>
        <MbNavigationBar title="退卡申请" />
        <OwnRecord dataset="MbDataSet_dGfFUoa2" awaited={<Awaited />}>
          {({ Fmoney1 }: RowOf<typeof PayoutWallet>) => (
            <>
              <MbScrollView contentContainerStyle={styles.content}>
                <Card title="提现方式">
                  {ways.map(({ name, ...more }) => (
                    <PayWay
                      key={name}
                      name={`提现至${name}`}
                      {...more}
                      isTicked={way === name}
                      // A second press takes the choice back.
                      onPress={() => this.setState({ way: way === name ? undefined : name })}
                    />
                  ))}
                </Card>
                <MbForm dataset="MbDataSet_D0yKYiq5" style={styles.form}>
                  {way !== '支付宝' && <MbFormField field="FbankName" title="银行" placeholder="请输入银行名称" />}
                  <MbFormField field="Faccount" title="账号" placeholder="请输入账号" keyboardType="number-pad" />
                  <MbFormField field="FuserName" title="姓名" placeholder="请输入真实姓名" autoComplete="name" />
                </MbForm>
                <Card title="退卡金额">
                  <Price money={balanceText(Fmoney1)} size={28} />
                </Card>
              </MbScrollView>
              <Foot>
                <MainButton id="MbButton_ghjWTwV4" title="提现" />
              </Foot>
            </>
          )}
        </OwnRecord>
        <MbFloatLayout id="MbFloatLayout_ylAoO9S1" floatPosition="center" floatSize="auto" floatDuration={200}>
          <ShenQingTiJiaoChengGong />
        </MbFloatLayout>
      </>
    );
  },
});

/**
 * Stands in while the wallet is awaited: three blocks for the ways, the form and the amount, with
 * the spacing of the real content.
 */
const Awaited = () => (
  <View style={styles.content}>
    <AwaitedCards heights={[162, 160, 102]} />
  </View>
);

const styles = StyleSheet.create({
  content: { gap: 12, padding: 12 },
  form: { marginHorizontal: 0, marginTop: 0 },
});
