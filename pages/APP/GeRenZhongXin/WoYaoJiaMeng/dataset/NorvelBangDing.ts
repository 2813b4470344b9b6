import { entity } from '#/framework/data/entity';
import { walletAccount } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/NorvelQianBao';

/** 绑定企业钱包 */
export const U7O2qNWV = entity('APP/GeRenZhongXin/WoYaoJiaMeng/NorvelBangDing', 'U7O2qNWV', 'Biz', {
  id: 'U7O2qNWV38c66a3',
  primary: ['Faccount', 'SYS_FOPERATOR'],
  fields: walletAccount,
});

/** 绑定个人钱包 */
export const WQd6vc4W = entity('APP/GeRenZhongXin/WoYaoJiaMeng/NorvelBangDing', 'WQd6vc4W', 'Biz', {
  id: 'WQd6vc4W5d17a59',
  primary: ['Faccount', 'SYS_FOPERATOR'],
  fields: walletAccount,
});
