import { audit, bool, double, entity, text } from '#/framework/data/entity';

/** 我的钱包, one row with what can be paid out, and whether it is frozen */
export const PayoutWallet = entity('APP/GeRenZhongXin/TuiKaShenQing/TuiKaShenQing', 'SiZHIBJO', 'Biz', {
  id: 'SiZHIBJO28df2ba',
  primary: ['SYS_FOPERATOR'],
  fields: {
    Fmoney1: double('钱包余额'),
    Ffreeze: bool('余额冻结'), // true while a card refund is under way
    ...audit('SYS_FOPERATOR'),
  },
});

/** 退卡申请: applications for the money back */
export const Payouts = entity('APP/GeRenZhongXin/TuiKaShenQing/TuiKaShenQing', 'uG3p4KN1', 'Biz', {
  id: 'uG3p4KN104aa9d8',
  primary: [],
  sortFields: ['FGUID', 'FNUMBER', 'SYS_FOPERATOR', 'SYS_FOPERATORNAME', 'SYS_FWRITETIME', 'Fstate'],
  fields: {
    FGUID: text('序号', { default: 'guid' }),
    FNUMBER: text('单号', { required: true, default: 'createNumber' }), // placeholder "NEW-YYMMDD-9999"; the server gives the number on saving
    Ftype: text('账户类型'), // "支付宝" or "银行卡"
    FbankName: text('银行名称'), // bank card only
    Faccount: text('账户'),
    FuserName: text('姓名', 100),
    Fcommission: double('手续费'),
    Fnote: text('备注', 1000),
    Fstate: text('状态', { default: { value: '审核' } }),
    ...audit('SYS_FOPERATOR', 'SYS_FOPERATORNAME', 'SYS_FWRITETIME'),
  },
});
