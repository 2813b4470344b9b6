import { useEffect, useState } from 'react';
import { JIMService } from '#/framework/jim/JIMService';
import type { JIMContactRecord } from '#/framework/jim/store/contacts';
import { JIMStore } from '#/framework/jim/store/JIMStore';
import { usePage } from '#/framework/runtime/page/holder';

/** The person whom a screen is about, as far as its opener knows him. */
interface PersonParams {
  userId?: string;
  userName?: string;
  photo?: string;
  /** The whole record, where the opener has it. */
  userInfo?: JIMContactRecord;
}

/** The record of a person: first as the opener knows it, then as the phone has it, then as the server has it. */
export function usePerson(): JIMContactRecord {
  const { userInfo, userId = userInfo?.fuserid ?? '', userName, photo }: PersonParams = usePage().getParams() ?? {};
  const given = { fuserid: userId, fusernameid: userName, fuserPhoto: photo, ...userInfo };
  const [person, setPerson] = useState<JIMContactRecord>(given);

  const ask = async () => {
    const friend = await JIMStore.searchContact({ _id: userId });
    if (friend) setPerson((known) => ({ ...known, ...friend }));
    const { data } = await JIMService.jimUser.requestUserInfo(userId);
    setPerson((known) => ({ ...known, ...data }));
    void JIMStore.savePhoto(userId, data.fuserPhoto);
    // A stranger's record is not stored among the friends.
    if (friend) void JIMStore.updateContact(data);
  };
  // Without an answer, what is known stays; the message bar has told why.
  useEffect(() => void (userId && ask().catch(() => {})), []);
  return person;
}
