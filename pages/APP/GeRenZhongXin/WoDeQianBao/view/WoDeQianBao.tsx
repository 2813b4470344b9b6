/*
 * Shows the member's wallet: name, balance, counts of coupons and cards, and the way to related
 * pages. `OwnRecord` passes the loaded row to the function that draws it. The dataset follows
 * 'wallet' and 'coupons', so a recharge, a refund or a new password announced with
 * `changed('wallet')` reaches this page. Whether the balance is masked is kept apart from the row,
 * in `mask`, which the handlers create with the page and confirm after each load.
 */
import { StyleSheet, View } from 'react-native';
import { MbAvatar, MbScrollView, Words } from '#/framework/components';
import { pictureUrl } from '#/framework/core/files/attachment';
import type { RowOf } from '#/framework/data/entity';
import { page } from '#/framework/runtime/page/MbComponent';
import { Banner } from '#/pages/shared/layout/Banner';
import { Card } from '#/pages/shared/layout/Card';
import { Figure, FigureRow } from '#/pages/shared/layout/Figure';
import { HeadBar } from '#/pages/shared/layout/HeadBar';
import { HeadGround } from '#/pages/shared/layout/HeadGround';
import { OwnRecord } from '#/pages/shared/layout/OwnRecord';
import { open } from '#/pages/shared/server/open';
import { MyWallet } from '../dataset/WoDeQianBao';
import handlers, { type WalletPage } from '../func/WoDeQianBao';
import { Balance } from './wallet/Balance';

/** 我的钱包 */
export default page<WalletPage>({
  handlers,
  look: { statusBarStyle: 'light-content' },
  datasets: { MbDataSet_iyDmWRkO: { model: MyWallet, action: 'autoAction', follows: ['wallet', 'coupons'] } },
  pushes: {
    MbPushData_oF7bvnGU: { page: 'WoDeQianBaoZhiFuSheZhi' },
    MbPushData_OHWuNAgJ: { page: 'WoDeQianBaoChongZhi' },
    MbPushData_ZZV2mJWL: open('WoDeYouHuiJuan'),
    MbPushData_oatyt9le: { page: 'HuiYuanZhongXin' },
  },

  // `Balance` gets the whole `mask` object and not just its value, and a change of it redraws the
  // page through the callback given in the handlers. A pull to refresh passes `end` twice, so the
  // spinner stops after a failure too.
  render() {
    // `HeadBar` stays in place because it is outside the scroll view. `HeadGround` comes first
    // inside it, as later siblings are drawn over earlier ones.
    return (
      <>
        <HeadBar
          title="我的钱包"
          rightItems={[{ title: '支付设置', icon: { type: 'iconfont_dreva', name: 'icon-shezhi1' }, push: 'MbPushData_oF7bvnGU' }]}
        />
        <MbScrollView
          enableRefresh
          onRefresh={(end) => void this.MbDataSet_iyDmWRkO.refresh().then(end, end)}
          contentContainerStyle={styles.content}
        >
          <HeadGround scrolls />
          <OwnRecord onCard dataset="MbDataSet_iyDmWRkO">
            {({ fusername_32, fuserphoto_32, Fmoney1, number_CC }: RowOf<typeof MyWallet>) => (
              <>
                <View style={styles.member}>
                  <MbAvatar source={pictureUrl(fuserphoto_32)} size={48} rounded />
                  <Words size="large" color="white" strong numberOfLines={1} style={styles.name}>
                    {fusername_32}
                  </Words>
                </View>
                <Balance money={Fmoney1} mask={this.mask} />
                <Card>
                  <FigureRow>
                    <Figure label="优惠券" push="MbPushData_ZZV2mJWL">
                      <Count>{number_CC || 0}</Count>
                    </Figure>
                    <Figure label="银行卡">
                      <Count>{0}</Count>
                    </Figure>
                  </FigureRow>
                </Card>
                <Banner
                  look="night"
                  icon="diamond-outline"
                  title="会员中心"
                  note="等级、每月礼包和专属权益"
                  way="去看看"
                  push="MbPushData_oatyt9le"
                />
              </>
            )}
          </OwnRecord>
        </MbScrollView>
      </>
    );
  },
});

/**
 * Takes a number, which is why a fixed count is written as `{0}`: a bare 0 between the tags would
 * be text.
 */
const Count = ({ children }: { children: number }) => (
  <Words size="large" strong>
    {children}
  </Words>
);

/**
 * The name takes the width beside the avatar, so a long one is cut to its single line and does not
 * run off the screen.
 */
const styles = StyleSheet.create({
  content: { gap: 12, padding: 12 },
  member: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 4 },
  name: { flex: 1 },
});
