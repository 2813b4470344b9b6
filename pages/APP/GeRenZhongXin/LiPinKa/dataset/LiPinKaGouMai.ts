import { audit, double, entity, text } from '#/framework/data/entity';

/** 礼品卡购买: a gift card as it is written and paid */
export const GiftCardPurchases = entity('APP/GeRenZhongXin/LiPinKa/LiPinKaGouMai', 'hDyVEYSS', 'Biz', {
  id: 'hDyVEYSS927dd9b',
  primary: ['FNUMBER', 'FuserPhone', 'SYS_FOPERATOR'],
  sortFields: ['FGUID', 'FNUMBER', 'Fstate', 'SYS_FOPERATOR', 'SYS_FWRITETIME'],
  fields: {
    FGUID: text('序号', { default: 'guid' }),
    FNUMBER: text('单号', { required: true, default: 'createNumber' }),
    Fid: text('兑换编号'), // number (FNUMBER) of the card design chosen
    Fname: text('名称', 100), // name of the card design
    Ftype: text('分类'), // theme of the card design
    Fmoney: double('金额'), // face value of the card: the amount to pay
    Fimg: text('图片', 500), // picture of the card design
    FuserId: text('赠送人ID', { required: true }), // user id of the recipient
    FuserPhone: text('赠送人手机号', { required: true }), // mobile number of the recipient
    Fnote: text('备注', 500),
    Fwords: text('祝福语', 1000),
    Fattachment: text('语音附件', 2000), // attachment reference "name;size;path;mime;" joined by "|"; recordings are "audio/amr"
    FpayType: text('支付方式'), // empty, "[微信支付]" or "[支付宝支付]"
    Fmoney1: double('余额支付'), // written by the server
    Fmoney2: double('微信/支付宝支付'), // written by the server
    FpayNum: text('支付订单号'), // written by the server
    FpayOrderJson: text('付款订单JSON', 2000), // written by the server
    Fstate: text('状态', { default: { value: '1' } }), // "1" new, "2" waiting for the recipient ("待领取", set by the server), "3" received
    Fmoney1_LL: double('钱包余额'),
    FtradePwd_LL: text('交易密码', 100), // a marker: not empty exactly when the buyer has a payment password; never the password or its digest
    SYS_FOPERATOR_LL: text('制单人'),
    ...audit('SYS_FOPERATOR', 'SYS_FOPERATORNAME', 'SYS_FWRITETIME'),
  },
});
