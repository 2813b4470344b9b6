/*
 * Sends the requests about members, friendships and applications to the chat server, each as a
 * thin call of JIMRequest. Without a configured server they reject, and a callback hears of it as
 * a reply with success false. Only afterChangeUser takes another way, to an address of its own.
 */
import { uriconfig } from '#/framework/core/config';
import { request } from '#/framework/core/request';
import { JIMRequest, type ReplyCallback } from '#/framework/jim/requests/JIMRequest';

const { get, post } = JIMRequest;

/** Members, friends and those who want to be. Every request answers its callback and completes with the reply. */
export class JIMUser {
  /**
   * The caller's params are spread last and win over the defaults: { curPage: 2 } asks for page 2
   * with a limit of 500. Friends beyond the limit need further pages.
   */
  loadFriends = (params?: object, callback?: ReplyCallback) =>
    post('/im/user/loadFriends', { curPage: 1, limit: 500, ...params }, callback);
  deleteFriend = (toUserId: string, callback?: ReplyCallback) => post('/im/user/deleteFriend', { toUserId }, callback);
  checkIsFriend = (friendId: string, callback?: ReplyCallback) => get('/im/user/isFriend', { friendId }, callback);
  findUser = (search: string, callback?: ReplyCallback) => post('/im/user/findUser', { search }, callback);
  /** The member's own record. */
  getUserInfo = (callback?: ReplyCallback) => post('/im/user/userInfo', {}, callback);
  requestUserInfo = (userId: string, callback?: ReplyCallback) => post('/im/user/getUserInfo', { userId }, callback);

  addFriendSimple = (params: { toUserId: string; postscript?: string }, callback?: ReplyCallback) =>
    post('/im/applyFriend/addFriendSimple', params, callback);
  agreeFriend = (params: { applyId: string | number; nickName?: string }, callback?: ReplyCallback) =>
    post('/im/applyFriend/agreeFriend', params, callback);
  getApplyFriendList = (params: { curPage?: number; limit?: number; userId?: string }, callback?: ReplyCallback) =>
    get('/im/applyFriend/list', params, callback);
  clearApplyFriendUnread = (callback?: ReplyCallback) => get('/im/applyFriend/read', undefined, callback);
  getApplyFriendUnread = (callback?: ReplyCallback) => get('/im/applyFriend/unread', undefined, callback);

  /** Tells of new and ended friendships where the configuration names an address for that. */
  afterChangeUser(from: string, to: string, type: 'add' | 'del') {
    // Calls request directly, so the chat's token is not added and there is no callback. Without
    // an address nothing is sent and the result is undefined instead of a promise, so a caller
    // cannot chain on it unchecked.
    const url = uriconfig.jim?.afterChangeUser;
    return url ? request({ url, method: 'POST', data: { from, to, type } }) : undefined;
  }
}
