import { double, entity, int, text } from '#/framework/data/entity';

/** 订单未完成数量, one row: how many orders keep the account from closing */
export const UnfinishedOrderCount = entity('APP/GeRenZhongXin/GeRenZhongXin/ZhangHaoZhuXiao', 'aCgn2lRK', 'Sql', {
  id: 'aCgn2lRKba8c189',
  primary: [],
  fields: {
    sum1: int('未完成数量', 21), // number of the member's orders that block a cancellation: unfinished, or complete for less than 15 days
  },
});

/** 账号注销, one row with balance and level of the member who closes the account */
export const ClosingAccount = entity('APP/GeRenZhongXin/GeRenZhongXin/ZhangHaoZhuXiao', 'sJufy1MY', 'Sql', {
  id: 'sJufy1MY4f40df9',
  primary: ['fuserid'],
  fields: {
    fuserid: text('用户id', 30),
    Fmoney1: double('余额', 22), // wallet balance
    Flevel: int('会员等级', 11), // 0 none, 1 to 3
  },
});
