/*
 * Sets out the conditions for closing an account, asks for consent to the policy and offers the
 * button to apply. Two datasets load by autoAction, a count of unfinished orders and the closing
 * record, but the markup displays neither. The button and the checkbox carry ids and no callbacks
 * here. The push node to the sign-in page uses relaunch as its navigation type.
 */
import { StyleSheet, View } from 'react-native';
import { accentColor } from '#/app/colors';
import { Consent } from '#/app/login/Consent';
import { MainButton } from '#/app/MainButton';
import { MbNavigationBar, MbScrollView, Words } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { Card } from '#/pages/shared/layout/Card';
import { Foot } from '#/pages/shared/layout/Foot';
import { ClosingAccount, UnfinishedOrderCount } from '../dataset/ZhangHaoZhuXiao';
import handlers from '../func/ZhangHaoZhuXiao';

/**
 * Each entry is read by position as mark, title and text, and the title is also the React key. The
 * array is only wording and tests nothing, so the 15 days named here must be kept in step by hand
 * with any rule enforced elsewhere.
 */
const conditions = [
  ['①', '账号财产结清', '账号余额需清零，若有剩余需使用完。'],
  ['②', '账号近期不存在交易', '订单全部已完成，且完成时间今超过15天。'],
  ['③', '相关权益主动放弃确认', '积分、优惠券、会员/超级会员、订单数据等，在账号注销后，将视为主动放弃并清除。'],
];

/** 账号注销 */
export default page({
  handlers,
  datasets: {
    MbDataSet_ZwqQRVhe: { model: UnfinishedOrderCount, action: 'autoAction' },
    MbDataSet_TS1ajnNC: { model: ClosingAccount, action: 'autoAction' },
  },
  pushes: { MbPushData_qtJSkPGB: { page: 'DengLu', navigationType: 'relaunch' } },

  // An arrow function has no page as this; markup that needs the page would require the method
  // form.
  render: () => (
    <>
      <MbNavigationBar title="账号注销" />
      <MbScrollView contentContainerStyle={styles.content}>
        <Words quiet>在你提交注销申请之前，请确认以下信息，以保证你的账号、财产安全：</Words>
        <Card style={styles.conditions}>
          {conditions.map(([mark, title, text]) => (
            <View key={title} style={styles.condition}>
              <Words size="medium" color={accentColor}>
                {mark}
              </Words>
              <View style={styles.words}>
                <Words size="medium" strong>
                  {title}
                </Words>
                <Words quiet>{text}</Words>
              </View>
            </View>
          ))}
        </Card>
        <Consent id="MbCheckBox_d9tPr1KV" text="我已阅读并已同意" policies={['CancelUserPolicy']} />
      </MbScrollView>
      <Foot>
        <MainButton id="MbButton_gQ1aciFd" title="申请注销" />
      </Foot>
    </>
  ),
});

/**
 * flex: 1 confines the words to the width beside the mark, so long conditions wrap there.
 */
const styles = StyleSheet.create({
  content: { gap: 12, padding: 12 },
  conditions: { gap: 16 },
  condition: { flexDirection: 'row', gap: 8 },
  words: { flex: 1, gap: 2 },
});
