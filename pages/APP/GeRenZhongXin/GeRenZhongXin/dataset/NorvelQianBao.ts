import { audit, entity, text } from '#/framework/data/entity';

/** An account at the wallet service. */
export const walletAccount = {
  FGUID: text('序号'),
  Ftel: text('手机号'), // mobile number of the account
  Faccount: text('账户ID', 100, { required: true }), // account id at the wallet service
  FaccountName: text('账户名称', 100),
  FaccountType: text('账户类型'),
  ...audit('SYS_FOPERATOR', 'SYS_FOPERATORNAME', 'SYS_FWRITETIME'),
};

/** Norvel个人: personal accounts at the wallet service, bound to the member */
export const PersonalAccounts = entity('APP/GeRenZhongXin/GeRenZhongXin/NorvelQianBao', 'GEkhi0S3', 'Biz', {
  id: 'GEkhi0S33a885d1',
  primary: ['Faccount', 'SYS_FOPERATOR'],
  fields: walletAccount,
});

/** Norvel企业: enterprise accounts at the wallet service, bound to the member */
export const EnterpriseAccounts = entity('APP/GeRenZhongXin/GeRenZhongXin/NorvelQianBao', 'OXd9J7VP', 'Biz', {
  id: 'OXd9J7VPda3dc94',
  primary: [],
  fields: walletAccount,
});
