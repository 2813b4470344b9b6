import type { MbComponent } from '#/framework/runtime/page/MbComponent';

interface Person {
  userId: string;
  userName?: string;
}

/** Shows somebody of a group. His card finds out whether he is a friend. */
export const openPerson = (page: MbComponent<any, any>, person: Person) => page.navigate('JIMNewUserInfo', person);
