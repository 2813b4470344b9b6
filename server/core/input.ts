import { limits } from './limits';
import { refuse } from './refusal';

/** Makes sense of a value from outside, or refuses it. */
type Reader = (value: unknown) => unknown;

/** Fields that hold more than one value: `{ goodsDetail: rows }`. */
export type Takes = Record<string, Reader>;

export const badInput = () => refuse('提交的数据有误');

export const isRecord = (value: unknown): value is Record<string, any> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const isPlain = (value: unknown) => value === null || typeof value !== 'object';

/** A text, a number, a truth value or nothing. Blanks alone are an empty text. */
export function long(value: unknown) {
  if (!isPlain(value)) throw badInput();
  return typeof value === 'string' && !value.trim() ? '' : value;
}

/** Like `long`, but refuses long texts. */
export function plain(value: unknown) {
  if (typeof value === 'string' && value.length > limits.text) throw badInput();
  return long(value);
}

/** Any value in JSON that is not nested too deeply, as it came: blanks stay blanks. */
export function json(value: unknown, depth = 5): unknown {
  if (isPlain(value)) return value;
  if (!depth) throw badInput();
  for (const inner of Object.values(value as object)) json(inner, depth - 1);
  return value;
}

/** A record of plain values, and of what it `takes` besides. */
export function read(value: unknown, takes: Takes = {}): Record<string, any> {
  if (!isRecord(value)) throw badInput();
  const readers = new Map(Object.entries(takes));
  const names = new Set([...Object.keys(value), ...readers.keys()]);
  return Object.fromEntries([...names].map((name) => [name, (readers.get(name) ?? plain)(value[name])]));
}

export const row = (value: unknown) => read(value);

/** A whole number from 1 to `most`. */
export const upTo = (most: number, value: unknown, otherwise = 1) =>
  Math.min(Math.max(Math.trunc(Number(value)) || otherwise, 1), most);

const listOf = <Item>(item: (value: unknown) => Item) => (value: unknown) => {
  if (!Array.isArray(value) || value.length > limits.sentRows) throw badInput();
  return value.map((one) => item(one));
};

export const rows = listOf(row);

/** A list such as members' ids, each of them once. */
export const names = (value: unknown) => [...new Set(listOf((one) => String(plain(one)))(value))];
