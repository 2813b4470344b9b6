import { entity, text } from '#/framework/data/entity';

/** 我的好友: friends who can be given a card */
export const GiftFriends = entity('APP/GeRenZhongXin/LiPinKa/WoDeHaoYou', 'gMf12nMA', 'Sql', {
  id: 'gMf12nMAe4c0ad7',
  primary: ['FfriendId'],
  fields: {
    FfriendId: text('好友id'),
    fmbphone: text('好友手机号', 15),
    fusername: text('用户姓名', 30),
    fuserphoto: text('头像', 200), // picture reference
    FuserId: text('用户ID'),
  },
});
