import { DateFunc, momentOf } from '#/framework/core/values/DateFunc';

/** The parts of a date, in the order in which they are chosen, with the letter of each in patterns. */
const parts = { year: /y/i, month: /M/, day: /d/i, hour: /h/i, minute: /m/, second: /s/ };

type DatePart = keyof typeof parts;
const order = Object.keys(parts) as DatePart[];

export interface DateBounds {
  minimumDate?: Date;
  maximumDate?: Date;
  /** The step between minutes that can be chosen. */
  minuteInterval?: number;
}

/** "yyyy-MM-dd" is chosen by year, month and day, "HH:mm" by hour and minute. */
export const partsOf = (format: string) => order.filter((part) => parts[part].test(format));

export const readPart = (date: Date, part: DatePart) => Number(DateFunc.format(date, parts[part].source));

const daysIn = (year: number, month: number) => readPart(momentOf(year, month + 1, 0), 'day');

/** The date without parts finer than those of the format: a time chosen in minutes has no seconds. */
export function wholeDate(date: Date, format: string) {
  const finest = partsOf(format).at(-1) ?? 'second';
  const kept = order.slice(0, order.indexOf(finest) + 1).map((part) => readPart(date, part));
  const [year, month = 1, day = 1, hour = 0, minute = 0, second = 0] = kept;
  return momentOf(year!, month, day, hour, minute, second);
}

/** The date on which the wheels begin. Where a day is chosen without its month, that must be one with 31 days. */
export function firstDate(date: Date, format: string) {
  const chosen = partsOf(format);
  const [year, month, day] = [readPart(date, 'year'), readPart(date, 'month'), readPart(date, 'day')];
  const isRoomy = chosen.includes('month') || !chosen.includes('day') || daysIn(year, month) === 31;
  return isRoomy ? date : momentOf(year, month + 1, day);
}

/** The values that a part can take beside the larger ones of the date. */
export function valuesOf(part: DatePart, date: Date, { minimumDate, maximumDate, minuteInterval = 1 }: DateBounds = {}) {
  const larger = order.slice(0, order.indexOf(part));
  const meets = (bound?: Date): bound is Date => !!bound && larger.every((name) => readPart(bound, name) === readPart(date, name));
  const [earliest, latest] = spanOf(part, date);
  const first = meets(minimumDate) ? readPart(minimumDate, part) : earliest;
  const last = meets(maximumDate) ? readPart(maximumDate, part) : latest;
  const values = Array.from({ length: Math.max(last - first + 1, 1) }, (_, index) => first + index);
  const steps = part === 'minute' ? values.filter((minute) => minute % minuteInterval === 0) : values;
  return steps.length ? steps : [first];
}

function spanOf(part: DatePart, date: Date): [number, number] {
  const thisYear = readPart(new Date(), 'year');
  if (part === 'year') return [thisYear - 100, thisYear + 30];
  if (part === 'month') return [1, 12];
  if (part === 'day') return [1, daysIn(readPart(date, 'year'), readPart(date, 'month'))];
  return [0, part === 'hour' ? 23 : 59];
}

/** The place of the date's part among these values. If it is not there, the last value before it counts. */
export const placeIn = (values: number[], date: Date, part: DatePart) =>
  Math.max(0, values.findLastIndex((value) => value <= readPart(date, part)));

/** The date with one part changed. The 31st becomes the last day of a shorter month, and the bounds hold. */
export function withPart(date: Date, part: DatePart, value: number, bounds: DateBounds = {}) {
  const read = (name: DatePart) => (name === part ? value : readPart(date, name));
  const day = Math.min(read('day'), daysIn(read('year'), read('month')));
  const changed = momentOf(read('year'), read('month'), day, read('hour'), read('minute'), read('second'));
  const { minimumDate = changed, maximumDate = changed, minuteInterval = 1 } = bounds;
  const near = changed < minimumDate ? minimumDate : changed > maximumDate ? maximumDate : changed;
  if (minuteInterval === 1) return near;
  const minutes = valuesOf('minute', near, bounds);
  return withPart(near, 'minute', minutes[placeIn(minutes, near, 'minute')]);
}
