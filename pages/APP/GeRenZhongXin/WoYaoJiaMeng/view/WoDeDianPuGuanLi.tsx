/*
 * Lists the member's shops, with buttons that depend on how far each has come, and offers to open
 * another franchise shop. For a new shop the push takes the main shop's rows as its source and
 * copies the inherited fields under the same names into the form's dataset. The form keeps only
 * the first of several such rows. The list follows 'shops', the topic announced when the franchise
 * form is saved.
 */
import { StyleSheet, View } from 'react-native';
import { accentColor, quietColor } from '#/app/colors';
import { MainButton, SmallButton } from '#/app/MainButton';
import { MbImage, MbListView, MbNavigationBar, Words, type MbListViewItem } from '#/framework/components';
import type { RowOf } from '#/framework/data/entity';
import { page } from '#/framework/runtime/page/MbComponent';
import { Card } from '#/pages/shared/layout/Card';
import { Foot } from '#/pages/shared/layout/Foot';
import { Nothing } from '#/pages/shared/layout/Nothing';
import { open } from '#/pages/shared/server/open';
import { MyShops } from '../dataset/WoDeDianPuGuanLi';
import { FranchiseShops, MainShop } from '../dataset/WoYaoJiaMeng';
import type { Told as ToldCard } from '../func/DianPuMingPian';
import type { Told as ToldShop } from './DianPuChaKan';
import type { Told as ToldReview } from './DianPuShenHe';

/** The fields that a new shop takes over from the main one of its enterprise. */
const inherited = ['SYS_FCOMPANY', 'SYS_FCOMPANYNAME', 'F3DModelID', 'FstoreType'];

/** 店铺管理 */
export default page({
  datasets: {
    MbDataSet_h0LHHxR3: { model: MyShops, action: 'autoAction', follows: 'shops' },
    MbDataSet_ubYduORi: { model: MainShop },
  },
  pushes: {
    MbPushData_bOxZCiIX: {
      page: 'JiaMengDianPuXinXi',
      type: 'condadd',
      dataSource: 'MbDataSet_ubYduORi',
      targetDataSource: FranchiseShops.id,
      returnField: Object.fromEntries(inherited.map((field) => [field, field])),
    },
    MbPushData_nkVOTgqb: { page: 'DianPuChaKan' },
    MbPushData_PU4wTcyD: { page: 'DianPuMingPian' },
    MbPushData_fBHtoTVM: open('DianPuShenHe'),
  },

  // The button names its push directly, so this page needs no handler for it.
  render: () => (
    <>
      <MbNavigationBar title="店铺管理" />
      <MbListView
        dataset="MbDataSet_h0LHHxR3"
        refreshable
        pagination
        item={Shop}
        renderEmptyView={() => <Nothing>还没有店铺，开一家吧</Nothing>}
      />
      <Foot>
        <MainButton title="开设加盟店铺" push="MbPushData_bOxZCiIX" />
      </Foot>
    </>
  ),
});

/**
 * The two lists share no state, and together they decide the buttons. '启用' gives 查看 and 名片; '不通过'
 * gives 查看 and 审核查看. A state in neither list gets all three, so a new state should be entered in
 * one of them.
 */
const underReview = ['待审核', '不通过', '审核中'];
/**
 * Passed means that the review is over, not that the shop is trading: '关闭' belongs here too, and a
 * closed shop keeps its card.
 */
const passed = ['启用', '通过', '开启', '关闭'];

/**
 * Draws one row of the list. The pages opened from it need different keys: the shop view and the
 * card take the shop's Fid under the name FshopId, while the review page takes the FGUID.
 */
function Shop(shop: RowOf<typeof MyShops, 'Fid' | 'FGUID'>, { page }: MbListViewItem) {
  const { Fid: FshopId, Fname, Ftype, Fstate, Flogo, FGUID } = shop;
  // A missing state becomes an empty string, which is in neither list. Passed shops show their
  // state in the quiet colour, the others in the accent colour.
  const isOpen = passed.includes(Fstate ?? '');
  return (
    <Card listed style={styles.shop}>
      <MbImage value={Flogo} tapViewer resizeMode="cover" accessibilityLabel="店铺logo" style={styles.logo} />
      <View style={styles.text}>
        <Words size="medium" strong numberOfLines={2}>
          {Fname}
        </Words>
        <View style={styles.line}>
          <Words size="small" quiet>
            {Ftype}
          </Words>
          <Words size="small" color={isOpen ? quietColor : accentColor}>
            {Fstate}
          </Words>
        </View>
        <View style={styles.buttons}>
          <SmallButton title="查看" quiet onPress={() => page.MbPushData_nkVOTgqb.push<ToldShop>({ FshopId })} />
          {!underReview.includes(Fstate ?? '') && (
            <SmallButton title="名片" onPress={() => page.MbPushData_PU4wTcyD.push<ToldCard>({ FshopId, Fname })} />
          )}
          {!isOpen && <SmallButton title="审核查看" onPress={() => page.MbPushData_fBHtoTVM.push<ToldReview>({ FGUID })} />}
        </View>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  shop: { flexDirection: 'row', gap: 12, paddingBottom: 8 },
  logo: { width: 64, height: 64, borderRadius: 8 },
  text: { flex: 1, gap: 4 },
  line: { flexDirection: 'row', gap: 12 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', columnGap: 8 },
});
