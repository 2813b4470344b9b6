import { entry, type Entry } from '#/framework/runtime/page/lazyScreen';
import { AnimateRoutes } from '#/framework/screens/animate/AnimateRoutes';

/** The screens of the chat by route name. */
export const JIMRoutes: Record<string, Entry> = {
  DemoHome: entry(() => import('#/framework/jim/own/DemoHome')),
  JIMLogin: entry(() => import('#/framework/jim/own/JIMLogin')),
  JIMChat: entry(() => import('#/framework/jim/chat/JIMChat')),
  JIMChatRecent: entry(() => import('#/framework/jim/recent/JIMChatRecent')),
  JIMGroupChat: entry(() => import('#/framework/jim/chat/JIMGroupChat')),
  JIMChatSetting: entry(() => import('#/framework/jim/chat/JIMChatSetting')),
  JIMContact: entry(() => import('#/framework/jim/people/JIMContact')),
  JIMNewFriends: entry(() => import('#/framework/jim/people/JIMNewFriends')),
  JIMAddFriend: entry(() => import('#/framework/jim/people/JIMAddFriend')),
  JIMFriendApplication: entry(() => import('#/framework/jim/people/JIMFriendApplication')),
  JIMGroupList: entry(() => import('#/framework/jim/groups/JIMGroupList')),
  JIMUserInfo: entry(() => import('#/framework/jim/people/JIMUserInfo')),
  JIMNewUserInfo: entry(() => import('#/framework/jim/people/JIMNewUserInfo')),
  JIMChatContactSelect: entry(() => import('#/framework/jim/people/JIMChatContactSelect')),
  JIMForwardUserSelect: entry(() => import('#/framework/jim/forward/JIMForwardUserSelect')),
  JIMLocation: entry(() => import('#/framework/jim/place/JIMLocation')),
  JIMSetting: entry(() => import('#/framework/jim/own/JIMSetting')),
  JIMRecentSearchDetail: entry(() => import('#/framework/jim/recent/JIMRecentSearchDetail')),
  JIMGroupMemberList: entry(() => import('#/framework/jim/groups/JIMGroupMemberList')),
  JIMGroupNameModify: entry(() => import('#/framework/jim/groups/JIMGroupNameModify')),
  JIMGroupMemberRemove: entry(() => import('#/framework/jim/groups/JIMGroupMemberRemove')),
  JIMTheme: entry(() => import('#/framework/jim/own/JIMTheme')),
  JIMGroupChatQRCode: entry(() => import('#/framework/jim/people/JIMGroupChatQRCode')),
  JIMPrivateQRCode: entry(() => import('#/framework/jim/people/JIMPrivateQRCode')),
  JIMPrivateInfo: entry(() => import('#/framework/jim/people/JIMPrivateInfo')),
  JIMScan: entry(() => import('#/framework/jim/people/JIMScan')),
  JIMUserInfoDetail: entry(() => import('#/framework/jim/people/JIMUserInfoDetail')),
  ...AnimateRoutes,
};
