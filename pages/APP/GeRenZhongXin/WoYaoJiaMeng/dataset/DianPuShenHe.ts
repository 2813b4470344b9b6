import { audit, bool, datetime, double, entity, text } from '#/framework/data/entity';

/** 绑定账户: accounts at the wallet service under the member's phone */
export const BindableAccounts = entity('APP/GeRenZhongXin/WoYaoJiaMeng/DianPuShenHe', 'hGOdOt9E', 'Sql', {
  id: 'hGOdOt9E3e4a776',
  primary: ['id'],
  returnTotal: true,
  fields: {
    id: text('支付id'), // account id; bound to a shop as its Faccount
    relationType: text('支付类型（个人、企业）'), // "1" a person, "2" an enterprise
    relationKey: text('个人或企业编号'), // number of the person or enterprise
    fullName: text('账户名称'),
    tel: text('手机号'),
    virtualAccount: text('资金账户'),
    email: text('邮箱'),
    settleAccountStatus: text('开户状态（0：待开户,1待签约，2签约中，3已签约，4开户异常，5签约异常）'), // a digit as text
    totalAmount: text('总金额'), // amount as text
    availableAmount: text('可以金额'), // amount as text
    freezeAmount: text('冻结金额'), // amount as text
    sql_type: text('sql_type'), // "个人账户" or "企业账户"
  },
});

/** 店铺审核: how far the review of a shop is, and the wallet account bound to it */
export const ReviewedShops = entity('APP/GeRenZhongXin/WoYaoJiaMeng/DianPuShenHe', 'tWZH2WSF', 'Biz', {
  id: 'tWZH2WSFfb6d980',
  primary: ['Fid'],
  fields: {
    FGUID: text('序号'),
    Fid: text('店铺ID'),
    Fname: text('店铺名称'),
    Fstate: text('状态'), // "审核中", "不通过", "通过", "启用", "开启" or "关闭"
    Freviewer: text('审核人'), // filled by the server
    FreviewTime: datetime('审核时间'), // filled by the server
    FreviewNote: text('审核意见'),
    FreferrerPhone: text('推荐人手机号'),
    FDELETED: bool('删除标识'),
    Ftype: text('店铺类型'),
    Faccount: text('Norvel账户'), // wallet account that settles the shop's money; empty until one is bound
    FearnestMoney: double('保证金'), // filled by the server
    fuserid_MH: text('用户Id,系统自动分配，主键', 30, { required: true }), // the shop's owner
    fusername_MH: text('用户姓名', 30),
    fmbphone_MH: text('手机号码', 15),
    ...audit('SYS_FOPERATOR', 'SYS_FOPERATORNAME', 'SYS_FCOMPANY', 'SYS_FCOMPANYNAME', 'SYS_FWRITETIME'),
  },
});
