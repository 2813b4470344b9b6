/*
 * Draws the form for buying a gift card around one payment object in the page's state: its card
 * holds the recipient, words and giver, its greetings the recordings, and its pay is what the
 * password keyboard calls. Typing writes straight into the card, and choosing a friend goes
 * through giveTo. The preview sheet is handed the same card and greetings, so it needs no loading
 * of its own. Friends come from a second dataset, shown in a sheet that opens from the recipient's
 * field.
 */
import { StyleSheet, View } from 'react-native';
import { paleGround } from '#/app/colors';
import { MainButton, SideButton } from '#/app/MainButton';
import {
  MbAvatar, MbFloatLayout, MbListView, MbNavigationBar, MbScrollView, MbTextInput, PressArea, Words,
} from '#/framework/components';
import { pictureUrl } from '#/framework/core/files/attachment';
import { MbFormAttachment } from '#/framework/form/more';
import { page } from '#/framework/runtime/page/MbComponent';
import JiaoYiMiMaJianPan from '#/pages/APP/GeRenZhongXin/WoDeQianBao/view/JiaoYiMiMaJianPan';
import { CardPicture } from '#/pages/shared/giftCards/CardPicture';
import { balanceText } from '#/pages/shared/goods/Price';
import { Card } from '#/pages/shared/layout/Card';
import { Choice } from '#/pages/shared/layout/Choice';
import { Foot } from '#/pages/shared/layout/Foot';
import { Nothing } from '#/pages/shared/layout/Nothing';
import { PasswordSheet, PayWays } from '#/pages/shared/paying/PayWays';
import { GiftCardPurchases } from '../dataset/LiPinKaGouMai';
import { CardDesigns } from '../dataset/TaoXuanLiPinKa';
import { GiftFriends } from '../dataset/WoDeHaoYou';
import handlers, { giveTo, preview, removeGreeting, type Friend, type GiftPage } from '../func/GouMaiLiPinKa';
import GouMaiYuLan from './GouMaiYuLan';
import { Greetings } from './voice/Greetings';

/** 购买礼品卡: who gets it, and with which words. Opened with what has been chosen. */
export default page<GiftPage>({
  handlers,
  datasets: {
    MbDataSet_Gf6Ns2gG: { model: GiftCardPurchases },
    MbDataSet_VO1UDdEH: { model: GiftFriends, action: 'autoAction' },
    // The card's design is loaded for the member's balance, which comes with it.
    MbDataSet_wallet: { model: CardDesigns, given: { FNUMBER: 'Fid' }, follows: 'wallet' },
  },
  pushes: {
    MbPushData_stANj9bH: { page: 'pelv/APP/GeRenZhongXin/LiPinKa/view/ZhiFuChengGong', navigationType: 'replace' },
  },

  // Preview, password and friend sheets are drawn beside the scrolling form and its foot, not
  // inside them, and are shown or hidden through their ids on the page. Renaming an id therefore
  // means changing the matching this.MbFloatLayout_… calls too.
  render() {
    const { payment } = this.state;
    // Until the state holds a payment, the title bar stands alone. The check must come before the
    // rest, because everything below reads payment.card, payment.balance and payment.pay without
    // asking again.
    if (!payment) return <MbNavigationBar title="购买礼品卡" />;
    // This is the payment's own card and no copy: onChangeText assigns card.Fwords without
    // setState, so a keystroke does not by itself redraw the page from here. That suits the input,
    // which takes the words as defaultValue, its starting text. Replacing the card by a copy in
    // this method would lose what has been typed at the next render.
    const { card, greetings } = payment;
    // The recipient appears through two fields: the button shows card.FuserPhone, while the friend
    // list marks the row whose FfriendId equals card.FuserId. Both must belong to the same friend,
    // or the button and the mark would disagree. An empty phone gives the quiet hint to enter one.
    return (
      <>
        <MbNavigationBar title="购买礼品卡" />
        <MbScrollView contentContainerStyle={styles.content}>
          <CardPicture picture={card.Fimg} money={card.Fmoney} />
          <Card title="祝福语">
            <View style={styles.line}>
              <Words>Dear,</Words>
              <PressArea onPress={() => this.MbFloatLayout_FAn3sbSm.show()} style={styles.recipient}>
                <Words quiet={!card.FuserPhone}>{card.FuserPhone || '输入手机号'}</Words>
              </PressArea>
            </View>
            <MbTextInput
              accessibilityLabel="祝福语"
              placeholder="输入祝福语"
              rowsNum={4}
              inputLimit={160}
              limitHint="字数不超过160"
              defaultValue={card.Fwords ?? ''}
              showWordCount
              onChangeText={(text) => (card.Fwords = text)}
              style={styles.words}
            />
            <Greetings list={greetings} onRemove={(id) => removeGreeting(payment, id)} />
            <SideButton id="MbButton_OVPflU5u" title="录音" style={styles.record} />
            {/* The field that records and sends greetings is hidden: they are listed above. */}
            <View style={styles.unseen}>
              <MbFormAttachment id="MbFormField_iB1ilC58" dataset="MbDataSet_Gf6Ns2gG" field="Fattachment" fileType="audio" />
            </View>
            <View style={styles.line}>
              <Words quiet>赠送人:</Words>
              <Words numberOfLines={1} style={styles.giver}>
                {card.SYS_FOPERATORNAME}
              </Words>
            </View>
          </Card>
          <PayWays till={payment} wallet={`余额支付-[￥${balanceText(payment.balance)}]`} />
        </MbScrollView>
        <Foot>
          <SideButton title="预览" onPress={() => preview(this)} />
          <MainButton id="MbButton_DbLPZbwP" title="立即支付" />
        </Foot>

        <MbFloatLayout id="MbFloatLayout_xIRvrMCe" floatPosition="center" floatSize="84%" floatDuration={200}>
          <GouMaiYuLan card={card} greetings={greetings} close={() => this.MbFloatLayout_xIRvrMCe.hide()} />
        </MbFloatLayout>
        <PasswordSheet id="MbFloatLayout_ZCQY11Da">
          <JiaoYiMiMaJianPan id="JiaoYiMiMaJianPan" okFn={payment.pay} />
        </PasswordSheet>
        <MbFloatLayout id="MbFloatLayout_FAn3sbSm" title="手机号选择" floatSize="60%">
          <MbListView
            dataset="MbDataSet_VO1UDdEH"
            pagination
            hiddenFootText
            renderEmptyView={() => <Nothing>还没有好友，加为好友后就能送卡</Nothing>}
            item={(friend: Friend) => (
              <Choice isChosen={friend.FfriendId === card.FuserId} onPress={() => giveTo(this, friend)}>
                <MbAvatar source={pictureUrl(friend.fuserphoto)} size={44} rounded />
                <View style={styles.grow}>
                  <Words>{friend.fusername}</Words>
                  <Words size="small" quiet>
                    {friend.fmbphone}
                  </Words>
                </View>
              </Choice>
            )}
            style={styles.grow}
          />
        </MbFloatLayout>
      </>
    );
  },
});

/**
 * The unseen style hides the attachment field with display none instead of leaving it out, so it
 * stays mounted with its id and dataset while taking no room. The giver's name may shrink, which
 * lets a long one be cut to its single line beside the label. The grow style serves twice: it lets
 * the friend list fill its sheet, and the name column take the width that the avatar leaves.
 */
const styles = StyleSheet.create({
  content: { gap: 12, padding: 12 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12, minHeight: 44 },
  recipient: { minWidth: 140, minHeight: 44, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16, borderRadius: 8, backgroundColor: paleGround },
  words: { marginTop: 8, borderRadius: 8, backgroundColor: paleGround },
  record: { alignSelf: 'center', minWidth: 120, marginTop: 12 },
  unseen: { display: 'none' },
  giver: { flexShrink: 1 },
  grow: { flex: 1 },
});
