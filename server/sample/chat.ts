/*
 * Creates a group of three members, a run of messages that wait for u1, and a friend request to
 * him. Group and private messages are written in one pass, with their place in the joined list
 * deciding time, id and destination.
 */
import type { Scribe } from '#/server/sample/scribe';

/** What was said while u1 was away: to the group of the three, then to u1 alone. */
const inGroup: [from: string, text: string][] = [
  ['u2', '早，群名我改成康友群了'], ['u3', '早。今天谁去公园？'], ['u2', '我六点半就到，东门见'], ['u3', '带水，别带零食'], ['u2', '坚果不算零食'],
  ['u3', '……算你有理'], ['u2', '@张三 起了没'], ['u3', '估计还在和闹钟谈判'], ['u2', '昨天那泡龙井真不错，还有吗'], ['u3', '还剩半罐，周六带来'],
  ['u2', '那我带山楂，配着喝'], ['u3', '茶课你们报名了吗？名额不多'], ['u2', '报了，两个位子，给张三也留了一个'], ['u3', '仗义'], ['u2', '他要是睡过头，就罚他洗杯子'],
  ['u3', '同意'], ['u2', '对了，那个八五折的券只剩一张了'], ['u3', '我不用，留给张三吧'], ['u2', '群里就他最爱买蜂蜜'], ['u3', '看到了回个话，要不要一起拼团'],
];
const alone: [from: string, text: string][] = [
  ['u2', '礼品卡收到了吗？'], ['u2', '在钱包里点一下“领取”就行'], ['u2', '上次借你的保温杯，周六记得带'], ['f1', '薄荷长得很好，谢谢你浇水'], ['f1', '下周我回来，给你带两饼茶'],
];

export function addChat(scribe: Scribe) {
  const since = scribe.at(60);
  scribe.write('chat_group', 'u1', since, { id: '7', name: '康友群' });
  for (const member of ['u1', 'u2', 'u3']) scribe.write('chat_member', member, since, { chat_group: '7' });

  [...inGroup, ...alone].forEach(([from, content], index, all) => {
    // Messages lie four minutes apart and end shortly before now: the first of the 25 is 100
    // minutes old, the last 4.
    const minutes = (all.length - index) * 4;
    const time = scribe.ago(minutes);
    const toGroup = index < inGroup.length;
    const id = `XX${String(index + 1).padStart(6, '0')}`;
    // The sent_at value is the same moment as time, in milliseconds. A message has either a group
    // or a receiver, never both.
    scribe.write('chat_message', from, time, {
      id, client_id: `sample-${index + 1}`, type: 0, content, sent_at: scribe.now.getTime() - minutes * 60000,
      ...(toGroup ? { chat_group: '7' } : { receiver: 'u1' }),
    });
    // None of the senders is u1, so every message can be put in his queue.
    scribe.write('chat_waiting', 'u1', time, { message: id });
  });
  // At 115 minutes, the request is older than the first message.
  scribe.write('friend_request', 'f21', scribe.ago(115), {
    id: 'HY000001', receiver: 'u1', words: '你好，我是唐果，在茶课上见过', status: 0,
  });
}
