/*
 * Draws the member's own page: a fixed head over a scrolling body of counters, order entries,
 * services, shop tools and a menu. The member's record comes through memberOf and knownMember, and
 * it decides which parts appear. Most taps go to one of the pushes declared here, either by its
 * name or through a function that calls push on the page. Taps that need more than a plain push go
 * to functions from the func module, such as openOrders, openShop and askToClearCache. Pulling the
 * body down runs refresh on the whole page.
 */
import { StyleSheet } from 'react-native';
import { MbScrollView, Menu, MenuEntry, Touchable, Words } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { FranchiseApplications } from '#/pages/APP/GeRenZhongXin/WoYaoJiaMeng/dataset/WoYaoJiaMeng';
import { showCart } from '#/pages/shared/cart/cartTab';
import { Banner } from '#/pages/shared/layout/Banner';
import { Card } from '#/pages/shared/layout/Card';
import { Entries } from '#/pages/shared/layout/Entries';
import { HeadGround } from '#/pages/shared/layout/HeadGround';
import { whenSignedIn } from '#/pages/shared/member/member';
import { open } from '#/pages/shared/server/open';
import { device } from '#/platform/device';
import { InstalmentPeriods } from '../dataset/FenQiMingXi';
import { MemberOverview, MemberProfile } from '../dataset/WoDeXinXi';
import handlers, { askToClearCache, hasShop, knownMember, memberOf, openOrders, openShop, refresh } from '../func/WoDe';
import { Counters, Figures } from './me/Figures';
import { Head } from './me/Head';

/**
 * Two pushes below, to YongHuXinXi and TiJiaoChengGongJiaRu, pass this name along with the model
 * they show. It has to stay equal to the key under datasets, where the name is written out a
 * second time; change one and the other must follow.
 */
const dataSource = 'MbDataSet_IpiSvnOZ';

/** 我的: who the member is, what he owns, and what is on its way. */
export default page({
  handlers,
  look: { statusBarStyle: 'light-content' },
  datasets: { MbDataSet_IpiSvnOZ: { model: MemberOverview } },
  pushes: {
    MbPushData_BgTb4p9x: open('YongHuXinXi', { dataSource, shows: [MemberProfile, { fuserid: 'fuserid' }] }),
    MbPushData_grA04oUh: open('WoDe_SheZhi'),
    MbPushData_EbSsClMm: open('WoDeYouHuiJuan'),
    MbPushData_hVSMB8C6: open('WoDeQianBao', { unit: 'FOXwZ26r' }),
    MbPushData_GG1DMjIs: open('QianBao'),
    MbPushData_gheIhpWt: open('WoDeDingDan/WoDeDingDan'),
    MbPushData_gPjyfqAE: open('ShouHouLieBiao'),
    MbPushData_h6aComaK: open('DingDanPingJia/WoDeDingDan'),
    MbPushData_NFf1amRA: open('YiJianFanKui'),
    MbPushData_eucgimtw: open('WoDeZuJi'),
    MbPushData_rsMfOWIg: open('HuoDongZhongXinQuanBu'),
    MbPushData_mRSEpjGm: open('WoDeShouCang'),
    MbPushData_Sgcceap2: open('KaiJuFaPiao'),
    MbPushData_BoC64nOX: open('KeFu'),
    MbPushData_OyFYC9nv: open('WoDeDianPuGuanLi'),
    MbPushData_Fydm4M6o: open('ZhangFang'),
    MbPushData_LTxospBn: open('DianPuDingDan'),
    MbPushData_ELjj9BLQ: open('TiJiaoChengGongDaiShenHe'),
    MbPushData_yXSsQUJk: open('TiJiaoChengGongJiaRu', { dataSource, shows: [FranchiseApplications, { FGUID: 'FGUID_VR' }] }),
    MbPushData_D4idL85V: open('WoDeDiZhi'),
    MbPushData_H5TgdRWH: open('GeRenZhongXin/YaoQingHaoYou'),
    MbPushData_HEuNylfT: open('WoDeHuiYuanDengJi'),
    MbPushData_J6Eqe59Y: open('KaiTongHuiYuan'),
    MbPushData_NOmSifKs: open('FenQiMingXi', {
      shows: [InstalmentPeriods, { FNUMBER() { return knownMember(this).FinstallmentNumber_A6; } }],
    }),
    MbPushData_kdotiN3A: open('WoDeLiPinKa'),
    MbPushData_uw73gTVM: open('WoDeFenSi'),
    MbPushData_NxBkN6vD: open('WoDeDongTai'),
    MbPushData_news: { page: 'JianKangZiXun' },
    MbPushData_gifts: { page: 'LiBaoLingQu' },
    MbPushData_yuLYrYCq: open('GuanYuPingTai'),
  },

  // hasShop is asked twice with opposite sense, so the member gets either the 店铺管理 card or the
  // 我要开店 entry, and not both. The pull to refresh hands its end callback to finally, so the
  // spinner stops whether refresh succeeds or fails. Entries that name a push open it directly,
  // while those wrapped in whenSignedIn pass their action to that function first. openOrders
  // without a number serves the link to all orders; 待支付 passes 1 to it. A new entry with a push
  // must name a key that exists in pushes above.
  render() {
    // This one may be undefined, which is why the order counts below read it with `?.`. An entry
    // then gets an undefined count, and the rest of the page is still drawn.
    const member = memberOf(this);
    // Read without `?.`, so it has to be an object even when there is no member record. Its
    // FinstallmentNumber_A6 decides whether the instalment banner is drawn. The push behind that
    // banner calls knownMember again for the same field, so both go by one source. FNUMBER there
    // is written as a method because it needs the page as `this`; an arrow function in that place
    // would not get it.
    const known = knownMember(this);
    return (
      <>
        <HeadGround />
        <Head />
        <MbScrollView
          enableRefresh
          showsVerticalScrollIndicator={false}
          onRefresh={(end) => void refresh(this).finally(end)}
          contentContainerStyle={styles.content}
        >
          <Counters />
          <Figures />
          {known.FinstallmentNumber_A6 && <Instalments />}
          <Card title="订单" aside={<AllOrders onPress={() => openOrders(this)} />}>
            <Entries
              entries={[
                { title: '购物车', icon: 'cart-outline', count: member?.FCOUNT1_39, onPress: showCart },
                { title: '待支付', icon: 'card-outline', count: member?.FCOUNT2_39, onPress: () => openOrders(this, 1) },
                { title: '待发货', icon: 'cube-outline', count: member?.FCOUNT3_39, onPress: () => openOrders(this, 2) },
                { title: '待收货', icon: 'car-outline', count: member?.FCOUNT4_39, onPress: () => openOrders(this, 2) },
                { title: '退款/售后', icon: 'arrow-undo-outline', count: member?.FCOUNT5_39, push: 'MbPushData_gPjyfqAE' },
              ]}
            />
          </Card>
          <Card style={styles.services}>
            <Entries
              columns={4}
              entries={[
                { title: '评价', icon: 'star-half-outline', push: 'MbPushData_h6aComaK' },
                { title: '足迹', icon: 'footsteps-outline', push: 'MbPushData_eucgimtw' },
                { title: '收藏', icon: 'heart-outline', push: 'MbPushData_mRSEpjGm' },
                { title: '客服', icon: 'headset-outline', onPress: () => whenSignedIn(this, () => this.MbPushData_BoC64nOX.push()) },
                { title: '意见建议', icon: 'create-outline', onPress: () => whenSignedIn(this, () => this.MbPushData_NFf1amRA.push()) },
                { title: '活动中心', icon: 'gift-outline', push: 'MbPushData_rsMfOWIg' },
                { title: '开票', icon: 'receipt-outline', push: 'MbPushData_Sgcceap2' },
                { title: '会员', icon: 'diamond-outline', id: 'MbColumn_n1q5ZmrC' },
              ]}
            />
          </Card>
          {hasShop(known) && (
            <Card title="店铺管理">
              <Entries
                entries={[
                  { title: '我的店铺', icon: 'storefront-outline', push: 'MbPushData_OyFYC9nv' },
                  { title: '账房', icon: 'calculator-outline', push: 'MbPushData_Fydm4M6o' },
                  { title: '货架管理', icon: 'file-tray-stacked-outline', id: 'MbColumn_mhdZEmQt' },
                  { title: '订单管理', icon: 'clipboard-outline', push: 'MbPushData_LTxospBn' },
                ]}
              />
            </Card>
          )}
          <Menu>
            {!hasShop(known) && <MenuEntry title="我要开店" onPress={() => whenSignedIn(this, () => openShop(this))} />}
            <MenuEntry title="地址管理" push="MbPushData_D4idL85V" />
            <MenuEntry title="礼包领取" onPress={() => whenSignedIn(this, () => this.MbPushData_gifts.push())} />
            <MenuEntry title="邀请好友" push="MbPushData_H5TgdRWH" />
            <MenuEntry title="清除缓存" onPress={askToClearCache} />
            <MenuEntry title="关于" push="MbPushData_yuLYrYCq">
              {device.version}
            </MenuEntry>
          </Menu>
          <Banner
            look="calm"
            title="健康是每天的小事"
            note="好好吃饭，早点休息，记得喝水"
            picture={require('#/app/resource/wdhf.png')}
          />
        </MbScrollView>
      </>
    );
  },
});

/** Leads to the member's plan, where he makes the next payment. */
const Instalments = () => (
  <Banner
    look="gold"
    icon="calendar-outline"
    title="我的会员分期"
    note="查看每一期，按时缴费不断权益"
    way="去看明细"
    push="MbPushData_NOmSifKs"
  />
);

/**
 * Stands in the head of the order card, beside its title. It knows nothing of the page: the caller
 * passes in what a press does.
 */
const AllOrders = ({ onPress }: { onPress: () => void }) => (
  <Touchable onPress={onPress} style={styles.allOrders}>
    <Words size="small" quiet>
      全部订单
    </Words>
  </Touchable>
);

/**
 * The link is at least 44 high, but its margins of -11 above and below take 22 off the room it
 * claims, so the card's head sees it as 22 high. Change the height and the margins together. The
 * left padding of 24 also belongs to the area that reacts to a finger.
 */
const styles = StyleSheet.create({
  // The link is as high as a finger needs it. The negative margins keep the card's head from growing with it.
  allOrders: { minHeight: 44, justifyContent: 'center', marginVertical: -11, paddingLeft: 24 },
  content: { gap: 12, padding: 12 },
  services: { paddingTop: 8 },
});
