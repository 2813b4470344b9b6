import { audit, bool, double, entity, int, text } from '#/framework/data/entity';

/** 分期付款: the months in which a membership is paid, one a row */
export const InstalmentPeriods = entity('APP/GeRenZhongXin/GeRenZhongXin/FenQiMingXi', 'T19OI4TS', 'Biz', {
  id: 'T19OI4TS98d8d50',
  primary: ['FNUMBER', 'Fperiods'],
  returnTotal: true,
  fields: {
    FGUID: text('序号'),
    FNUMBER: text('分期单号', { required: true }), // the plan's number
    Flevel: text('会员级别'), // level number as text
    FendTime: text('到期时间'), // due date; its first ten characters are the date
    Fperiods: int('期数', { required: true }),
    Fmoney: double('付款金额'), // the period's amount in yuan
    Fmoney1: double('手续费'),
    sqlMoney: double('账户额度', 50, { fileType: 'sql' }),
    sqlMoney2: double('服务费', 50, { fileType: 'sql' }),
    sqlShow: text('列表弹出', { fileType: 'sql' }), // whether the row is open: 0 is closed
    FpayTime: text('付款时间'), // empty: the period is unpaid
    FisPay: bool('是否付款'),
    ...audit('SYS_FOPERATOR', 'SYS_FOPERATORNAME'),
  },
});
