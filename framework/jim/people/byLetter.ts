import type { JIMContactRecord } from '#/framework/jim/store/contacts';

/** The letter under which a friend stands. Names that begin with no letter of the alphabet stand under "#". */
const letterOf = ({ fuserXmJp }: JIMContactRecord) => /^[a-z]/i.exec(fuserXmJp ?? '')?.[0].toUpperCase() ?? '#';

const compare = (one: string, other: string) => (one === other ? 0 : one < other ? -1 : 1);

/** Friends as an address book has them, each with the letter under which he stands. */
export function byLetter<Friend extends JIMContactRecord>(friends: Friend[]) {
  const placed = friends.map((friend) => ({ ...friend, letter: letterOf(friend) }));
  return placed.sort(
    (one, other) =>
      Number(one.letter === '#') - Number(other.letter === '#') ||
      compare(one.letter, other.letter) ||
      Number(!one.fuserXmJp) - Number(!other.fuserXmJp) ||
      compare(one.fuserXmJp ?? '', other.fuserXmJp ?? '') ||
      (one.fuserXmJp ? 0 : compare(one.fusernameid ?? '', other.fusernameid ?? '')),
  );
}
