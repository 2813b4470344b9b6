import { entity, text } from '#/framework/data/entity';

/** 通讯录: the member's friends by initial */
export const Friends = entity('APP/ShouYe/TongXunLu', 'pOQsJqXP', 'Sql', {
  id: 'pOQsJqXPbdd7da9',
  primary: ['FuserId', 'FfriendId'],
  fields: {
    FuserId: text('用户ID'),
    FuserName1: text('用户姓名', 30),
    FuserPhoto1: text('用户头像', 200),
    FfriendId: text('好友ID'), // the friend's chat user id
    FuserName2: text('好友姓名', 30),
    FmbPhone2: text('好友手机号', 15),
    FuserPhoto2: text('好友头像', 200),
    Finitial: text('好友字母'),
  },
});
