import { MbTabBar, type BarTab } from '#/framework/components/tabs/MbTabBar';
import { page } from '#/framework/runtime/page/MbComponent';
import { open } from '#/pages/shared/server/open';
import { CartCount } from '../dataset/ShangPinXiangQing';
import handlers from '../func/ShouYe';

const icon = (name: string) => ({ type: 'iconfont_dreva', name });

const tabs: BarTab[] = [
  // The first tab names its page, so that the start need not ask the server for it.
  { id: 'MbTabBarItem_WSpumrmj', title: '首页', icon: icon('icon-_shangcheng'), page: 'JianKangShangCheng' },
  { id: 'MbTabBarItem_SldgVmj2', title: '分类', icon: icon('icon-shangpinliebiao'), ...open('ShangPinFenLei') },
  {
    id: 'MbTabBarItem_OqyVGJGK',
    title: '健康生活',
    picture: require('#/app/resource/healthy.png'),
    ...open('JianKangShengHuo_DongTai2'),
  },
  {
    id: 'MbTabBarItem_htWDGBcm',
    title: '购物车',
    icon: icon('icon-gouwuche2'),
    ...open('GouWuChe'),
  },
  { id: 'MbTabBarItem_LgxIm3Sl', title: '我的', icon: icon('icon-wode'), page: 'WoDe' },
];

/** The app's tabs: the first screen of the app. */
export default page({
  handlers,
  look: { useSafeArea: false },
  datasets: { MbDataSet_XNLg7RJd: { model: CartCount, follows: 'cart' } },
  render: () => <MbTabBar id="MbTabBar_zmJzYZQj" tabs={tabs} />,
});
