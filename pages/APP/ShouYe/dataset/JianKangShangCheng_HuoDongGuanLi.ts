import { double, entity, longText, text } from '#/framework/data/entity';

/** 活动内容详情: one online activity on its page */
export const WholeActivities = entity('APP/ShouYe/JianKangShangCheng_HuoDongGuanLi', 'Nh6D43A8', 'Biz', {
  id: 'Nh6D43A8b378c91',
  primary: [],
  fields: {
    FGUID: text('序号'),
    Fimg2: text('内容图片', 500),
    Fmoney: double('活动金额'),
    Fb1: text('是否首页弹窗'), // Whether the activity pops up on the home mall
    Frule: longText('活动规则'),
    Ftype: text('活动类型'), // "店铺" or "商品": where it leads
    FshareText: text('分享语', 200),
    FshopId: text('店铺ID'),
    FgoodsId: text('商品ID'),
    Fimg3: text('分享图片'), // Attachment reference
  },
});

/** SQ_客服信息. The first row names the signed-in member's customer-service contact; no row: the member has none. */
export const ServiceContact = entity('APP/ShouYe/JianKangShangCheng_HuoDongGuanLi', 'grROB2EW', 'Sql', {
  id: 'grROB2EW54c47f8',
  primary: ['fuserid'],
  fields: {
    fuserid: text('客服ID', 30), // The contact's chat user id
    fusername: text('客服名称', 30), // The contact's display name
  },
});

/** SQ_活动管理: the online activity that pops up, or the one that is asked for */
export const CurrentActivity = entity('APP/ShouYe/JianKangShangCheng_HuoDongGuanLi', 'm8TfMmJI', 'Sql', {
  id: 'm8TfMmJIcca3002',
  primary: ['FGUID'],
  fields: {
    FGUID: text('FGUID'),
    Fimg1: text('弹窗图片', 500), // attachment reference
    Fimg2: text('内容图片', 500), // attachment reference
    Fimg3: text('分享图片', 500), // attachment reference
    Frule: longText('活动规则', 715827882),
    Fmoney: double('活动金额'),
    FNUMBER: text('活动编号'),
    Fimg4: text('商品详情图片', 500), // attachment reference
    Fimg5: text('客服详情图片', 500), // attachment reference
    FshareText: text('分享语', 200),
    Ftmp: text('Ftmp'),
  },
});
