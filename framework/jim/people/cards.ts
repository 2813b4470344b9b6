import { recordIn } from '#/framework/core/values/record';
import { JIMMessageUtils } from '#/framework/jim/JIMMessageUtils';

/** A member's or a group's card, as other phones show it in a code. */
interface Card {
  id: string;
  name: string;
  isGroup: boolean;
}

const kinds = [
  { type: 'jim_ucard', id: 'userId', name: 'userName', isGroup: false },
  { type: 'jim_gcard', id: 'groupId', name: 'groupName', isGroup: true },
] as const;

/** Writes a card. Only phones of installations with the same key can read it. */
export function writeCard({ id, name, isGroup }: Card) {
  const kind = kinds.find((one) => one.isGroup === isGroup)!;
  const data = JIMMessageUtils.encryptContent(JSON.stringify({ [kind.id]: id, [kind.name]: name }));
  return JSON.stringify({ type: kind.type, data });
}

/** Reads a card. A code can hold anything: for what is no card the answer is undefined. */
export function readCard(text: string): Card | undefined {
  const { type, data } = recordIn(text) ?? {};
  const kind = kinds.find((one) => one.type === type);
  if (!kind || typeof data !== 'string') return undefined;
  const content = recordIn(decipher(data)) ?? {};
  const { [kind.id]: id, [kind.name]: name } = content;
  const isId = (typeof id === 'string' && !!id && id.length <= 64) || Number.isSafeInteger(id);
  if (!isId) return undefined;
  return { id: String(id), name: typeof name === 'string' ? name.slice(0, 100) : '', isGroup: kind.isGroup };
}

function decipher(data: string) {
  try {
    return JIMMessageUtils.decryptContent(data);
  } catch {
    return undefined;
  }
}
