/*
 * Turns each action on a group into one request to the chat server and passes the reply on through
 * JIMRequest. Actions that must not be repeated when an answer is lost go through postOnce, the
 * others through post or get. A failure reaches the callback as a reply with success false, while
 * the returned promise still rejects.
 */
import { composeGroupLine } from '#/framework/jim/messages/groupLines';
import { groupNumber } from '#/framework/jim/packets';
import { JIMRequest, type ReplyCallback } from '#/framework/jim/requests/JIMRequest';

const { get, post, postOnce } = JIMRequest;

type GroupId = string | number;
/**
 * Copies the parameters, so the caller's object keeps its groupId as it was. The requests by POST
 * that name a group pass through here; load and isOwner send the id as given.
 */
const numbered = (params: { groupId: GroupId }) => ({ ...params, groupId: groupNumber(params.groupId) });

/** Groups. Every request answers its callback and completes with the reply. */
export class JIMGroup {
  /**
   * Sent once, since a repeated request could leave the member with two groups.
   */
  create = (params: { name: string; members: string[] }, callback?: ReplyCallback) =>
    postOnce('/im/group/create', params, callback);
  addMember = (params: { groupId: GroupId; members: string[] }, callback?: ReplyCallback) =>
    post('/im/group/addMember', numbered(params), callback);
  kickMember = (params: { groupId: GroupId; members: string[] }, callback?: ReplyCallback) =>
    post('/im/group/kickMember', numbered(params), callback);
  getMembers = (params: { groupId: GroupId; curPage?: number; limit?: number }, callback?: ReplyCallback) =>
    post('/im/group/members', numbered(params), callback);
  change = (params: { groupId: GroupId; name: string }, callback?: ReplyCallback) =>
    post('/im/group/change', numbered(params), callback);
  dissolve = (groupId: GroupId, callback?: ReplyCallback) =>
    postOnce('/im/group/dissolve', numbered({ groupId }), callback);
  quit = (groupId: GroupId, callback?: ReplyCallback) => postOnce('/im/group/quit', numbered({ groupId }), callback);

  /**
   * With ignoreError the caller decides whether a failure is shown.
   */
  myAllGroup = (callback?: ReplyCallback, options?: { ignoreError: boolean }) =>
    get('/im/group/myAllGroup', undefined, callback, options);
  /** Asks for a group. A refusal is not shown: who has left the group can still read what was said there. */
  load = (groupId: GroupId, callback?: ReplyCallback) => get('/im/group/load', { groupId }, callback, { ignoreError: true });
  isOwner = (groupId: GroupId, callback?: ReplyCallback) => get('/im/group/isOwner', { groupId }, callback);

  /**
   * Sends nothing: it exposes composeGroupLine as a member of the class.
   */
  didReceiveMessage = composeGroupLine;
}
