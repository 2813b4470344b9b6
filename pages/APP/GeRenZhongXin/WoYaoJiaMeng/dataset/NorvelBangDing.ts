import { entity } from '#/framework/data/entity';
import { walletAccount } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/NorvelQianBao';

/** 绑定企业钱包: bound enterprise accounts, where a shop chooses one */
export const ShopEnterpriseAccounts = entity('APP/GeRenZhongXin/WoYaoJiaMeng/NorvelBangDing', 'U7O2qNWV', 'Biz', {
  id: 'U7O2qNWV38c66a3',
  primary: ['Faccount', 'SYS_FOPERATOR'],
  fields: walletAccount,
});

/** 绑定个人钱包: bound personal accounts, where a shop chooses one */
export const ShopPersonalAccounts = entity('APP/GeRenZhongXin/WoYaoJiaMeng/NorvelBangDing', 'WQd6vc4W', 'Biz', {
  id: 'WQd6vc4W5d17a59',
  primary: ['Faccount', 'SYS_FOPERATOR'],
  fields: walletAccount,
});
