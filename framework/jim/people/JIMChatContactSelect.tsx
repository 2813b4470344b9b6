import { useEffect, useRef, useState } from 'react';
import type { Forwarded } from '#/framework/jim/forward/forwardTo';
import { askToForward } from '#/framework/jim/forward/JIMForwardDialog';
import { ChatRow } from '#/framework/jim/frame/ChatRow';
import { doneItem } from '#/framework/jim/frame/doneItem';
import { JIMBaseScreen } from '#/framework/jim/frame/JIMBaseScreen';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import { JIMService } from '#/framework/jim/JIMService';
import { JIMChatType, JIMNotificationType } from '#/framework/jim/packets';
import { ChosenStrip, type Person } from '#/framework/jim/people/ChosenStrip';
import { FriendList } from '#/framework/jim/people/FriendList';
import { usePage } from '#/framework/runtime/page/holder';
import { page, type MbComponent } from '#/framework/runtime/page/MbComponent';
import { tellDone } from '#/framework/runtime/page/tellDone';

/** The purpose of the choice. Without any of these fields a talk with the chosen friends begins. */
interface Purpose {
  /** The friend who is part of the new group in any case. */
  default?: Person;
  /** Set when the chosen friends are to join the group `groupId`. */
  addMember?: boolean;
  groupId?: string | number;
  /** Set when the chosen friends are to get `message`. */
  forward?: boolean;
  message?: Forwarded;
}

/** Chooses friends: one for a talk, several for a group. */
export default page({
  render: () => <Picker />,
});

function Picker() {
  const own = usePage();
  const purpose: Purpose = own.getParams() ?? {};
  const [chosen, setChosen] = useState<Person[]>([]);
  const members = useMembers(own, purpose);
  /** The ids of the groups made on this screen, by their members. */
  const made = useRef(new Map<string, string>()).current;

  const isFixed = (userId: string) =>
    (!purpose.forward && userId === JIMConfig.userId()) || userId === purpose.default?.userId || members.includes(userId);
  const without = (userId: string) => chosen.filter((person) => person.userId !== userId);
  const turnOver = (person: Person) => {
    const others = without(person.userId);
    setChosen(others.length < chosen.length ? others : [...others, person]);
  };
  const finish = () => (purpose.addMember ? join(own, purpose.groupId!, chosen) : begin(own, purpose, chosen, made));

  return (
    <JIMBaseScreen title="选择联系人" rightItems={[doneItem(chosen.length, finish)]}>
      <ChosenStrip people={chosen} onRemove={(userId) => setChosen(without(userId))} />
      <FriendList
        isChoice
        item={({ fuserid: userId, fusernameid: userName, fuserPhoto: photo }) => (
          <ChatRow
            userId={userId}
            name={userName}
            photo={photo}
            isChosen={chosen.some((person) => person.userId === userId)}
            isFixed={isFixed(userId)}
            onPress={() => turnOver({ userId, userName, photo })}
          />
        )}
      />
    </JIMBaseScreen>
  );
}

/** The friends who are in the group already. */
function useMembers(own: MbComponent, { addMember, groupId }: Purpose) {
  const [members, setMembers] = useState<string[]>([]);
  useEffect(() => {
    if (!addMember) return;
    const ask = () => JIMService.jimGroup.getMembers({ groupId: groupId!, curPage: 1, limit: 1000 });
    own.whileBusy(ask, '加载中..').then(
      ({ data }) => setMembers((data?.list ?? []).map(({ userId }: Person) => userId)),
      () => own.goBack(),
    );
  }, []);
  return members;
}

const idsOf = (people: Person[]) => people.map(({ userId }) => userId);

async function join(own: MbComponent, groupId: string | number, people: Person[]) {
  await own.whileBusy(() => JIMService.jimGroup.addMember({ groupId, members: idsOf(people) }), '添加中..');
  own.emit(JIMNotificationType.GroupMemberDidChanged);
  tellDone(own, '添加成功', { form: 'box' });
}

/** Shortens a member's name: a group's name made of two long ones would be refused. */
const brief = (name?: string) => [...(name ?? '')].slice(0, 16).join('');

/** Begins a talk or sends the message: to one friend directly, to several in a new group. */
async function begin(own: MbComponent, purpose: Purpose, chosen: Person[], made: Map<string, string>) {
  const { default: first, forward, message } = purpose;
  /** Asks whether to send, and leads back past the screen for choosing a chat. */
  const passOn = (chatId: string, chatName: string, chatType: number) =>
    askToForward(message!, [{ chatId, chatName, chatType }], () => own.goBack({ delta: 2 }));

  const people = first ? [first, ...chosen] : chosen;
  const [{ userId, userName = '' }, second] = people;
  if (!second) {
    if (forward) passOn(userId, userName, JIMChatType.PrivateChat);
    else own.replacePage('JIMChat', { chatId: userId, chatName: userName, isMyFriend: true });
    return;
  }
  const name = `${brief(userName)}、${brief(second.userName)}等群聊`;
  const members = idsOf(people);
  const key = members.join();
  // The group exists already when the member has cancelled the sending before.
  if (!made.has(key)) {
    const { data } = await own.whileBusy(() => JIMService.jimGroup.create({ name, members }), '创建中..');
    made.set(key, String(data.id));
    // A member who has gone elsewhere meanwhile stays there, and finds the group in his list.
    if (!own.isFocused) return;
  }
  const chatId = made.get(key)!;
  if (forward) return passOn(chatId, name, JIMChatType.PublicChat);
  own.concludeWith('JIMGroupChat', { chatId, chatName: name, isMyFriend: true });
}
