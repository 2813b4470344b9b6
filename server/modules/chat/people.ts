import type { Call } from '#/server/core/call';
import { initial } from '#/server/core/initial';
import { bar } from '#/server/core/operation';
import { refuse } from '#/server/core/refusal';
import { countTry } from '#/server/core/tries';
import { paged } from '#/server/modules/chat/paged';

export const nameOf = (call: Call, id = call.member): string => call.row('select name from member where id = :id', { id }).name;

const isFriend = 'it.id in (select friend from friend where owner = :member)';
const isNear = `(it.id = :member or ${isFriend})`;

/** Members, with what the one who asks may know of them: of strangers name and picture, but no phone number. */
const people = `select it.id fuserid, it.name fusernameid, it.photo fuserPhoto, ${isNear} isNear,
    iif(${isNear}, it.phone, null) fmbphone, iif(${isNear}, it.company, null) forgid, iif(${isNear}, it.company_name, null) forgname
  from member it where it.closed is null`;

/** The first letters of a name, by which address books sort: 张三 is "zs". */
const initials = (name: string) =>
  [...name].map((character) => (initial(character) === '#' ? character : initial(character).toLowerCase())).join('');

const readable = ({ isNear, ...person }: any) => ({ ...person, fuserXmJp: initials(person.fusernameid ?? '') });

/** Finds members. Searches that find no friend are counted: nobody can collect all members by trying ids and numbers. */
function lookUp(call: Call, condition: string, value: unknown) {
  const found = call.rows(`${people} and ${condition}`, { value: String(value ?? '') });
  if (!found.some(({ isNear }) => isNear)) countTry(call, [['查找用户', call.member, 100]], 3600, '查找过于频繁，请稍后再试');
  return found.map(readable);
}

const withPeople = ({ list, ...page }: ReturnType<typeof paged>) => ({ data: { list: list.map(readable), ...page } });

export const operations = {
  '/im/user/userInfo': bar((call) => ({ data: readable(call.row(`${people} and it.id = :member`)) })),
  '/im/user/getUserInfo': bar((call, { userId }) => {
    const [data] = lookUp(call, 'it.id = :value', userId);
    return data ? { data } : refuse('用户不存在');
  }),
  '/im/user/loadFriends': bar((call, { curPage, limit }) =>
    withPeople(paged(call, `${people} and ${isFriend} order by it.id`, { curPage, limit }))),

  /** Finds anybody, a stranger too, by his whole phone number or id. */
  '/im/user/findUser': bar((call, { search }) => ({ data: lookUp(call, '(it.id = :value or it.phone = :value)', search) })),
  /** Finds the member himself and his friends by a part of their name, phone number or id. */
  '/im/user/loadUser': bar((call, { curPage, limit, search }) =>
    withPeople(paged(call, `${people} and ${isNear}
      and (instr(it.id, :search) or instr(it.name, :search) or instr(it.phone, :search)) order by it.id`, {
      curPage, limit, search: String(search ?? ''),
    }))),
};
