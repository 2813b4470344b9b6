import { JIMConfig } from '#/framework/jim/JIMConfig';
import { JIMService } from '#/framework/jim/JIMService';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

interface Person {
  userId: string;
  userName?: string;
}

/** Shows somebody of a group: a friend, or one who may become one. */
export async function openPerson(page: MbComponent<any, any>, person: Person) {
  const isKnown = person.userId === JIMConfig.userId() || (await page.whileBusy(() => JIMService.jimUser.checkIsFriend(person.userId))).data;
  if (isKnown) page.navigate('JIMUserInfo', person);
  else page.navigate('JIMNewUserInfo', { ...person, from: 'group' });
}
