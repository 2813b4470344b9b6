import { audit, datetime, double, entity, fullAudit, text } from '#/framework/data/entity';

/** 活动订单: the member's places in online activities, as they are ordered and paid */
export const ActivityOrders = entity('APP/ShouYe/HuoDongZhiFu_HuoDongDingDan', 'ZZJeEBFP', 'Biz', {
  id: 'ZZJeEBFPc16c648',
  primary: ['FNUMBER', 'FactivitiesNum', 'SYS_FOPERATOR'],
  sortFields: ['FGUID', 'FNUMBER'],
  fields: {
    FGUID: text('序号', { default: 'guid' }),
    FNUMBER: text('订单编号', { required: true, default: 'createNumber' }), // Placeholder "NEW-YYMMDD-9999"; the server gives the order number on saving
    FactivitiesNum: text('活动编号', { required: true }), // The activity's FNUMBER
    Fmoney: double('支付金额'), // The activity's Fmoney
    FpayTime: datetime('支付时间'),
    Fprovince: text('省', 100),
    Fcity: text('市', 100),
    Fcounty: text('区县', 200),
    Faddress: text('街道地址', 500),
    Fconsignee: text('收货人'),
    Fphone: text('手机号'),
    FpayType: text('支付方式'), // "微信" or "支付宝"
    Fstate: text('支付状态'), // written by the server
    ...fullAudit,
  },
});

/** 我的钱包, one row with the money in the member's wallet; only tests use it */
export const WalletBalance = entity('APP/ShouYe/HuoDongZhiFu_HuoDongDingDan', 'ca07ibVR', 'Biz', {
  id: 'ca07ibVRb51f6a2',
  primary: [],
  fields: {
    Fmoney1: double('钱包余额'),
    ...audit('SYS_FOPERATOR'),
  },
});
