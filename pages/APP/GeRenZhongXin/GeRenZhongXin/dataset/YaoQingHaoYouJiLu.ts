import { double, entity, int, text } from '#/framework/data/entity';

/** 获得奖励数据, one row: how many gift boxes the member has earned */
export const InvitationRewards = entity('APP/GeRenZhongXin/GeRenZhongXin/YaoQingHaoYouJiLu', 'BJ7ZyKUA', 'Sql', {
  id: 'BJ7ZyKUAb44d3a5',
  primary: ['FuserId'],
  fields: {
    FuserId: text('FuserId'),
    FCOUNT2: double('奖励数量'), // reward boxes that the member has obtained; empty counts as 0
  },
});

/** 邀请好友: whom the member has invited, with level */
export const InvitedFriends = entity('APP/GeRenZhongXin/GeRenZhongXin/YaoQingHaoYouJiLu', 'EYQBDN9L', 'Biz', {
  id: 'EYQBDN9Lfd2f4e0',
  primary: ['FuserId', 'FfriendId'],
  fields: {
    FuserId: text('用户ID', { required: true }), // the inviting member
    FfriendId: text('好友ID', { required: true }), // the invited friend
    fuserphoto_65: text('用户头像附件', 200), // attachment reference or picture address
    fusername_65: text('用户姓名', 30),
    Fimg1_UD: text('个人会员卡片', 500), // personal member card of the friend's member level
    Flevel_ML: int('会员等级'), // member level of the friend, 0: no member
    sql_periods: int('分期期数', { fileType: 'sql' }), // instalment periods of the friend's membership
    sql_time: text('邀请时间', { fileType: 'sql' }),
  },
});

/** 我的上级推荐人, one row with who has invited the member */
export const MyInviter = entity('APP/GeRenZhongXin/GeRenZhongXin/YaoQingHaoYouJiLu', 'gZ9pkk9T', 'Sql', {
  id: 'gZ9pkk9T5537bc3',
  primary: ['FuserId'],
  fields: {
    FuserId: text('FuserId'), // the member
    fusername: text('上级名称', 30), // name of the member's recommender
  },
});
