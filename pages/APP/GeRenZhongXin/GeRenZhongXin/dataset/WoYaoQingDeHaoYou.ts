import { entity, text } from '#/framework/data/entity';

/** 微聊好友: ids of the friends whom the member has invited; no page uses it */
export const InvitedFriendIds = entity('APP/GeRenZhongXin/GeRenZhongXin/WoYaoQingDeHaoYou', 'vQNw6UG6', 'Biz', {
  id: 'vQNw6UG6013de5b',
  primary: ['FuserId', 'FfriendId'],
  fields: {
    FuserId: text('用户ID', { required: true }),
    FfriendId: text('好友ID', { required: true }),
  },
});
