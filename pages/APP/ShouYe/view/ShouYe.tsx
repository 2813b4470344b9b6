import { MbTabBar } from '#/framework/components/tabs/MbTabBar';
import { page } from '#/framework/runtime/page/MbComponent';
import { eeXryPKI } from '../dataset/ShangPinXiangQing';
import handlers from '../func/ShouYe';

const path = 'pelv/APP/ShouYe/func/index.func';
const icon = (name: string) => ({ type: 'iconfont_dreva', name });

const tabs = [
  // Named here, so that the start need not ask for it.
  { id: 'MbTabBarItem_WSpumrmj', title: '首页', icon: icon('icon-_shangcheng'), page: 'JianKangShangCheng' },
  { id: 'MbTabBarItem_SldgVmj2', title: '分类', icon: icon('icon-shangpinliebiao'), path, viewItemId: 'FuncUnit_AbuTMp0B' },
  {
    id: 'MbTabBarItem_OqyVGJGK',
    title: '健康生活',
    picture: require('#/app/resource/healthy.png'),
    path,
    viewItemId: 'FuncUnit_CWI5Ww2r',
  },
  {
    id: 'MbTabBarItem_htWDGBcm',
    title: '购物车',
    icon: icon('icon-gouwuche2'),
    path: 'pelv/APP/DingDanGuanLi/GouWuChe/func/GouWuChe.func',
    viewItemId: 'FuncUnit_v3mmtY5X',
  },
  { id: 'MbTabBarItem_LgxIm3Sl', title: '我的', icon: icon('icon-wode'), page: 'WoDe' },
];

/** The app opens here: its tabs. */
export default page({
  handlers,
  isReadOnly: true,
  look: { pageBackgroundColor: '#f5f5f7' },
  datasets: { MbDataSet_XNLg7RJd: { model: eeXryPKI } },
  render: () => <MbTabBar id="MbTabBar_zmJzYZQj" tabs={tabs} />,
});
