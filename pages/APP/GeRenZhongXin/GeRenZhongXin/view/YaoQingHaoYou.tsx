/*
 * Explains how inviting friends works and shows how many have joined and what the member has
 * earned. Two datasets, both following 'member', feed the figures: the friends through their
 * total, the rewards through FCOUNT2 of the first row. countOf turns each into text, and a failure
 * of either dataset replaces both figures with a retry. The QR layer and the rules sheet are
 * mounted at the end of the page, and RulesButton names its sheet by the id given there.
 */
import { StyleSheet, View } from 'react-native';
import { lineColor, paleAccent } from '#/app/colors';
import { MainButton, SideButton } from '#/app/MainButton';
import { Icon5, MbScrollView, MenuEntry, Words } from '#/framework/components';
import type { Collection } from '#/framework/data/Collection';
import { Failure } from '#/framework/runtime/layout/Failure';
import { page } from '#/framework/runtime/page/MbComponent';
import { Price } from '#/pages/shared/goods/Price';
import { GiftHead } from '#/pages/shared/invitations/GiftHead';
import { RulesButton, RulesSheet } from '#/pages/shared/invitations/Rules';
import { Card } from '#/pages/shared/layout/Card';
import { Figure, FigureRow } from '#/pages/shared/layout/Figure';
import { Foot } from '#/pages/shared/layout/Foot';
import { HeadBar } from '#/pages/shared/layout/HeadBar';
import { HeadGround } from '#/pages/shared/layout/HeadGround';
import { open } from '#/pages/shared/server/open';
import { InvitationRewards, InvitedFriends } from '../dataset/YaoQingHaoYouJiLu';
import handlers from '../func/YaoQingHaoYou';
import { OwnCode } from './friends/OwnCode';

/**
 * The texts serve as React keys and must stay distinct. Their numbers are part of the text, so
 * moving a step means renumbering it by hand.
 */
const steps = [
  { icon: 'share-social-outline', text: '1.点击按钮,分享链接' },
  { icon: 'person-add-outline', text: '2.好友通过您分享的链接,注册成功' },
  { icon: 'gift-outline', text: '3.好友成为会员时,获得奖励' },
];

/** 邀请好友: the member's link, and what it has brought him. */
export default page({
  handlers,
  look: { statusBarStyle: 'light-content' },
  datasets: {
    // The page needs only the number of friends: a single row is loaded, together with the total.
    MbDataSet_ZJjddkgt: { model: InvitedFriends, action: 'autoAction', returnTotal: true, pageSize: 1, follows: 'member' },
    MbDataSet_x2etij0G: { model: InvitationRewards, action: 'autoAction', follows: 'member' },
  },
  pushes: { MbPushData_XDGrO7hR: open('YaoQingHaoYouJiLu') },

  // The share item and the two buttons at the foot have ids and no press handler in this markup,
  // so changing an id can cut them off from whatever looks them up by it.
  render() {
    // The number of friends has to come from total, not from the length of data: with 12 friends a
    // page size of 1 loads one row, while total says 12. countOf gives '—' as long as lastParam is
    // unset, then '12', or '0' where the count is null or the rewards have no row.
    const { MbDataSet_ZJjddkgt: friends, MbDataSet_x2etij0G: rewards } = this;
    // Worked out anew at each render, so retry reloads just the datasets that have failed. If the
    // friends have loaded and the rewards have not, only the rewards are asked for again.
    const failed = [friends, rewards].filter(({ standing }) => standing === 'failed');
    return (
      <>
        <HeadBar
          title="邀请好友"
          rightItems={[{ id: 'MbNavMenuItem_Q3iLk56N', title: '分享', icon: { type: 'iconfont_dreva', name: 'icon-fenxiang' } }]}
        />
        <MbScrollView contentContainerStyle={styles.content}>
          <HeadGround scrolls />
          <GiftHead heading="邀友同享好礼">
            <RulesButton title="规则说明" sheet="MbFloatLayout_f5JAEXES" />
          </GiftHead>
          <Card title="成功邀请攻略" style={styles.steps}>
            {steps.map(({ icon, text }) => (
              <View key={text} style={styles.step}>
                <View style={styles.disc}>
                  <Icon5 type="ii" name={icon} size={20} />
                </View>
                <Words style={styles.text}>{text}</Words>
              </View>
            ))}
          </Card>
          <Card title="我的成就" style={styles.achievements}>
            {failed.length ? (
              <Failure small retry={() => failed.forEach((records) => void records.reload())} />
            ) : (
              <FigureRow>
                <Figure label="已邀请好友">
                  <Price bare money={countOf(friends, friends.total)} after="人" size={24} />
                </Figure>
                <Figure label="已获得奖励">
                  <Price bare money={countOf(rewards, rewards.data[0]?.FCOUNT2)} after="盒" size={24} />
                </Figure>
              </FigureRow>
            )}
            <View style={styles.records}>
              <MenuEntry title="查看邀请记录" push="MbPushData_XDGrO7hR" />
            </View>
          </Card>
        </MbScrollView>
        <Foot>
          <SideButton id="MbText_fxYjRo2Y" title="查看我的二维码" />
          <MainButton id="MbButton_L23qlqtY" title="立即邀请，拿奖励" />
        </Foot>
        <OwnCode />
        <RulesSheet id="MbFloatLayout_f5JAEXES" />
      </>
    );
  },
});

/** A dash until the records have come: their number is unknown, and not 0. */
const countOf = (records: Collection, count?: number | null) => (records.lastParam ? String(count ?? 0) : '—');

/**
 * paddingTop overrides the general padding of 12 on that side. The achievements card gives up its
 * bottom padding because its last child is the menu entry, set off by a hairline above. A radius
 * of 18 makes the disc of 36 round.
 */
const styles = StyleSheet.create({
  content: { gap: 12, padding: 12, paddingTop: 0 },
  steps: { gap: 12 },
  step: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  disc: { alignItems: 'center', justifyContent: 'center', width: 36, height: 36, borderRadius: 18, backgroundColor: paleAccent },
  text: { flex: 1 },
  achievements: { paddingBottom: 0 },
  records: { marginTop: 16, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: lineColor },
});
