/*
 * Checks how composeGroupLine turns the JSON news in a message's content into the line that member
 * u0 reads. compose wraps each piece of news as a message of group 7, and the cases vary who
 * invited, who joined and who reads. The last two tests cover the private notice of a removal and
 * content that yields no line.
 */
import { describe, expect, it, test } from 'vitest';
import { composeGroupLine } from '#/framework/jim/messages/groupLines';
import type { JIMMessage } from '#/framework/jim/packets';

describe('a group line', () => {
  const people = ['我', '甲', '乙', '丙', '丁', '戊', '己'].map((userName, index) => ({ userId: `u${index}`, userName }));
  const compose = (msgType: number, news: unknown, more: Partial<JIMMessage> = {}) =>
    composeGroupLine({ msgType, content: JSON.stringify(news), chatType: 1, groupId: 7, ...more } as JIMMessage, 'u0');
  const byMe = { pullUserId: 'u0', pullUserName: '我' };
  const byOther = { pullUserId: 'u1', pullUserName: '甲' };

  // Lists are cut after four names for a founding and five for an addition, without the reader and
  // the inviter. In the last addition all seven count, so five names are followed by 等7人.
  test.each([
    ['I found a group', 101, { ...byMe, members: people.slice(0, 4) }, '你邀请"甲、乙、丙"加入了群聊'],
    ['another founds one', 101, { ...byOther, members: people }, '"甲"邀请你和"乙、丙、丁、戊"加入了群聊'],
    ['another founds one with me alone', 101, { ...byOther, members: people.slice(0, 2) }, '"甲"邀请你加入了群聊'],
    ['I add somebody', 102, { ...byMe, members: [people[0], people[2]] }, '你邀请"乙"加入了群聊'],
    ['I am added', 102, { ...byOther, members: [people[0]] }, '"甲"邀请你加入了群聊'],
    ['I am added with others', 102, { ...byOther, members: [people[0], people[2]] }, '"甲"邀请你和"乙"加入了群聊'],
    ['others are added', 102, { ...byOther, members: people.slice(2, 4) }, '"甲"邀请"乙、丙"加入了群聊'],
    ['many are added', 102, { pullUserId: 'x', pullUserName: '群主', members: people }, '"群主"邀请你和"甲、乙、丙、丁、戊"...等7人加入了群聊'],
    ['I dissolve the group', 104, { groupOwnerId: 'u0', groupOwnerName: '我' }, '你解散了群聊'],
    ['another dissolves it', 104, { groupOwnerId: 'u1', groupOwnerName: '甲' }, '甲解散了群聊'],
  ])('when %s', (_case, msgType, news, line) => {
    const message = compose(msgType, { ...news, groupName: '康友群' });
    expect(message).toMatchObject({ content: line, extras: { fromName: '康友群' } });
    // Adding somebody also yields a line that begins with 你, so the flag has to depend on type 101
    // as well.
    expect(!!message.extras!.isMeCreate).toBe(msgType === 101 && line.startsWith('你'));
  });

  it('of a removal belongs into the group, and leaves the notice itself alone', () => {
    const notice = { msgType: 103, chatType: 2, from: 'u1', content: '{"groupId":7,"kickUserName":"甲"}' } as JIMMessage;
    // The notice has no groupId of its own; the 7 comes out of its content.
    expect(composeGroupLine(notice, 'u0')).toMatchObject({ chatType: 1, groupId: 7, content: '你被"甲"移出群聊' });
    expect(notice).toMatchObject({ chatType: 2, content: expect.stringContaining('{') });
  });

  test.each([[101, '早'], [101, '{"members":[]}'], [102, 'null'], [0, '{"members":[{"userId":"u2"}]}']])(
    'of type %i with %s stays as it came',
    (msgType, content) => expect(composeGroupLine({ msgType, content } as JIMMessage, 'u0')).toEqual({ msgType, content }),
  );
});
