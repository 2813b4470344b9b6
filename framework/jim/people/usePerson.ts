import { useEffect, useState } from 'react';
import { JIMService } from '#/framework/jim/JIMService';
import type { JIMContactRecord } from '#/framework/jim/store/contacts';
import { JIMStore } from '#/framework/jim/store/JIMStore';
import { usePage } from '#/framework/runtime/page/holder';

/** Whom a screen is about, as its opener tells it. */
interface PersonParams {
  userId?: string;
  userName?: string;
  photo?: string;
  /** All that is known of him. */
  userInfo?: JIMContactRecord;
}

/** What there is to say of him: what the opener knows, then the phone, then the server. */
export function usePerson(): JIMContactRecord {
  const { userInfo, userId = userInfo?.fuserid ?? '', userName, photo }: PersonParams = usePage().getParams() ?? {};
  const given = { fuserid: userId, fusernameid: userName, fuserPhoto: photo, ...userInfo };
  const [person, setPerson] = useState<JIMContactRecord>(given);

  const ask = async () => {
    let friend: JIMContactRecord | undefined;
    await JIMStore.searchContact({ _id: userId }, ({ data }) => (friend = data));
    if (friend) setPerson((known) => ({ ...known, ...friend }));
    const { data } = await JIMService.jimUser.requestUserInfo(userId);
    setPerson((known) => ({ ...known, ...data }));
    void JIMStore.savePhoto(userId, data.fuserPhoto);
    // Strangers do not belong among the friends.
    if (friend) void JIMStore.updateContact(data);
  };
  // What is known stays. The message bar has told why there is no more.
  useEffect(() => void (userId && ask().catch(() => {})), []);
  return person;
}
