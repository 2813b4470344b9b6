import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { MbWebView } from '#/framework/media/MbWebView';
import { page } from '#/framework/runtime/page/MbComponent';
import { CheckoutOrders } from '#/pages/APP/DingDanGuanLi/GouWuChe/dataset/DingDanXinXi';
import { CartPreviewShops } from '#/pages/APP/DingDanGuanLi/GouWuChe/dataset/GouWuChe_LaiYuan';
import { Nothing } from '#/pages/shared/layout/Nothing';
import { open } from '#/pages/shared/server/open';
import handlers, { siteOf, type ShopIn3D } from '../func/DianPu3DYeMian';

/** The fields of a shop's order in the checkout, each with the field of the cart that fills it … */
const order = {
  FshopId: 'FshopId', Fid_SN: 'FshopId', Fname_SN: 'FshopName', Flogo_SN: 'FshopLogo',
  ForderMoney1: 'FORIGINALAMOUNT', ForderMoney: 'FAMOUNT', Fmoney: 'FAMOUNT', Fmoney3: 'DISCOUNTMONEY', Fdiscount: 'Fdiscount',
  Fconsignee: 'Fconsignee', Fphone: 'Fphone', Fprovince: 'Fprovince', Fcity: 'Fcity', Fcounty: 'Fcounty', Faddress: 'Faddress',
  FaddressTag: 'Ftag', SQ_DEFAULT: 'FGUID', Fmoney1_WQ: 'Fmoney1', FtradePwd_WQ: 'FtradePwd',
};

/** … and the same for the goods in the order. */
const line = {
  FgoodsId: 'FgoodsId', FshopId: 'FshopId', FgoodsName: 'Fname_SY', Fimg: 'Fimg_SY', SQ_Fimg: 'SQ_FimgUrl', Fvideo: 'Fvideo_SY',
  Famount: 'Famount', Fweight: 'Fweight_SY', Fprice: 'Fmoney_SY', Fdiscount: 'Fdiscount_3J', Fmoney: 'sql_money',
  FsourceProductId: 'FsourceProductId_SY', Fb2: 'Fb2_SY',
};

/** 店铺3D页面: a shop on the 3D site, where members fill their cart. */
export default page<ShopIn3D>({
  handlers,
  look: { pageBackgroundColor: 'white' },
  // The rows that go to the checkout. The page itself shows none.
  datasets: { MbDataSet_egaQvPvE: { model: CartPreviewShops } },
  pushes: {
    MbPushData_CSoWFwFv: open('TiJiaoDingDan', {
      type: 'condadd',
      dataSource: 'MbDataSet_egaQvPvE',
      targetDataSource: CheckoutOrders.id,
      queryCdions: ['ID', 'FshopId'].map((field) => ({ source: field, target: field })),
      customAddDatas: Object.entries(order).map(([target, source]) => ({ target, source })),
      returnMoreFields: [
        { targetId: 'WJfwTrSE', sourcId: 'Ku824w8N', targetFields: Object.keys(line), sourceFields: Object.values(line) },
      ],
    }),
  },

  render() {
    return <Site address={siteOf(this)} />;
  },
});

function Site({ address }: { address?: string }) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={{ flex: 1, paddingTop: top }}>
      {address ? (
        <MbWebView
          id="MbWebView_shopIn3D"
          source={{ uri: address }}
          androidLayerType="hardware"
          mediaPlaybackRequiresUserAction={false}
        />
      ) : (
        <Nothing>暂时无法打开3D店铺</Nothing>
      )}
    </View>
  );
}
