/*
 * Sells a membership: the member picks a level, pays at once or by the month, accepts the policy
 * and pays through a sheet. The choices live in the page's state, and the functions from func take
 * the page itself to read or change it. The amount at the foot is worked out by amountOf on each
 * draw, so it follows the state without being stored. The terms and the pay sheet are layers
 * outside the scroll view.
 */
import { StyleSheet, View } from 'react-native';
import { quietColor } from '#/app/colors';
import { Consent, PolicyLink } from '#/app/login/Consent';
import { MainButton } from '#/app/MainButton';
import { Icon5, MbFloatLayout, MbNavigationBar, MbScrollView, PressArea, Words } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { Price } from '#/pages/shared/goods/Price';
import { Card } from '#/pages/shared/layout/Card';
import { Foot } from '#/pages/shared/layout/Foot';
import { LevelRules } from '../dataset/KaiTongHuiYuan';
import handlers, { agreeToInstalments, amountOf, chooseLevel, levels, openMembership, type OpeningPage } from '../func/KaiTongHuiYuan';
import { Benefits } from './membership/Benefits';
import { LevelTabs, PriceCard } from './membership/LevelCards';
import { PaySheet } from './membership/PaySheet';

/** 开通会员: a level for two years, paid at once or by the month. */
export default page<OpeningPage>({
  handlers,
  state: { chosen: levels[0], isInstallment: false, way: '1' },
  datasets: { MbDataSet_RTfhptY7: { model: LevelRules } },
  pushes: { MbPushData_F24jOXCZ: { page: 'HuiYuanVIP' } },

  // The two price cards act differently. The first sets isInstallment to false at once; the second
  // just opens the terms, and agreeToInstalments is called when 确定 is pressed. Closing the terms
  // with the cross leaves the state as it was. This is a method and not an arrow because it needs
  // the page as this; the arrows inside keep that same this.
  render() {
    const { chosen } = this.state;
    // The page reaches the terms layer as a member named after its id, so the id and the show and
    // hide calls must be renamed together.
    return (
      <>
        <MbNavigationBar title="开通会员" />
        <MbScrollView contentContainerStyle={styles.content}>
          <Card style={styles.offers}>
            <LevelTabs chosen={chosen} onChoose={(level) => chooseLevel(this, level)} />
            <View style={styles.cards}>
              <PriceCard
                title="两年卡/730天"
                money={chosen.money}
                onPress={() => this.setState({ isInstallment: false })}
              />
              <PriceCard
                title="两年卡/分期"
                money={chosen.monthly}
                after="/月"
                onPress={() => this.MbFloatLayout_jBVBZyem.show()}
              />
            </View>
          </Card>
          <Benefits level={chosen} />
        </MbScrollView>
        <View style={styles.consent}>
          <Consent id="MbCheckBox_vipPolicy" text="开通会员代表接受" policies={['VipPolicy']} />
        </View>
        <Foot
          summary={
            <>
              <Price money={amountOf(this)} size={24} />
              <Words size="small" quiet>
                开通即享每月礼包
              </Words>
            </>
          }
        >
          <MainButton id="MbButton_GAkGFMc8" title="立即支付" />
        </Foot>

        <MbFloatLayout id="MbFloatLayout_jBVBZyem" floatPosition="center" floatSize="84%" floatDuration={100}>
          <View style={styles.terms}>
            <PressArea accessibilityLabel="关闭" onPress={() => this.MbFloatLayout_jBVBZyem.hide()} style={styles.close}>
              <Icon5 type="ii" name="close" size={22} color={quietColor} />
            </PressArea>
            <Term label="服务商家">Anvor之家</Term>
            <Term label="服务说明">Anvor之家年卡会员分期支付，同意之后每个月自动扣款。</Term>
            <View style={styles.line}>
              <Words>请仔细阅读</Words>
              <PolicyLink policy="VipPolicy1" />
              <Words>书，同意</Words>
            </View>
            <Words>请点击确定</Words>
            <MainButton title="确定" onPress={() => agreeToInstalments(this)} />
          </View>
        </MbFloatLayout>
        <PaySheet id="MbFloatLayout_AfSE3ipn" pay={() => openMembership(this)} />
      </>
    );
  },
});

/**
 * A label with its meaning beside it.
 */
const Term = ({ label, children }: { label: string; children: string }) => (
  <View style={styles.term}>
    <Words quiet>{label}</Words>
    <Words style={styles.meaning}>{children}</Words>
  </View>
);

/**
 * The cross has a 44-point press area around a 22-point icon. Its negative margins move it 12 into
 * the 20 of padding, leaving 8 to the edge; with the 11 of space around the icon, the cross itself
 * sits 19 from the edge, almost in line with the text. In a term, flex makes a long meaning wrap
 * beside its label.
 */
const styles = StyleSheet.create({
  content: { gap: 12, padding: 12 },
  offers: { padding: 12 },
  cards: { flexDirection: 'row', gap: 8, marginTop: 8 },
  consent: { paddingHorizontal: 12, backgroundColor: 'white' },
  terms: { gap: 8, padding: 20, borderRadius: 12, backgroundColor: 'white' },
  close: { alignSelf: 'flex-end', width: 44, height: 44, alignItems: 'center', justifyContent: 'center', marginTop: -12, marginRight: -12 },
  term: { flexDirection: 'row', gap: 12 },
  meaning: { flex: 1 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
});
