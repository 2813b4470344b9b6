/** The parts of a date, in the order in which they are chosen. */
const parts = {
  year: { letter: /y/i, read: (date: Date) => date.getFullYear() },
  month: { letter: /M/, read: (date: Date) => date.getMonth() + 1 },
  day: { letter: /d/i, read: (date: Date) => date.getDate() },
  hour: { letter: /h/i, read: (date: Date) => date.getHours() },
  minute: { letter: /m/, read: (date: Date) => date.getMinutes() },
  second: { letter: /s/, read: (date: Date) => date.getSeconds() },
};

type DatePart = keyof typeof parts;
const order = Object.keys(parts) as DatePart[];

export interface DateBounds {
  minimumDate?: Date;
  maximumDate?: Date;
  /** The step between minutes that can be chosen. */
  minuteInterval?: number;
}

/** "yyyy-MM-dd" is chosen by year, month and day, "HH:mm" by hour and minute. */
export const partsOf = (format: string) => order.filter((part) => parts[part].letter.test(format));

export const readPart = (date: Date, part: DatePart) => parts[part].read(date);

const daysIn = (year: number, month: number) => new Date(year, month, 0).getDate();

/** The date without parts finer than those of the format: a time chosen in minutes has no seconds. */
export function wholeDate(date: Date, format: string) {
  const finest = partsOf(format).at(-1) ?? 'second';
  const kept = order.slice(0, order.indexOf(finest) + 1).map((part) => readPart(date, part));
  const [year, month = 1, day = 1, hour = 0, minute = 0, second = 0] = kept;
  return new Date(year!, month - 1, day, hour, minute, second);
}

/** The date on which the wheels begin. Where a day is chosen without its month, that must be one with 31 days. */
export function firstDate(date: Date, format: string) {
  const chosen = partsOf(format);
  const isRoomy = chosen.includes('month') || !chosen.includes('day') || daysIn(date.getFullYear(), date.getMonth() + 1) === 31;
  return isRoomy ? date : new Date(date.getFullYear(), date.getMonth() + 1, date.getDate());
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
  const thisYear = new Date().getFullYear();
  if (part === 'year') return [thisYear - 100, thisYear + 30];
  if (part === 'month') return [1, 12];
  if (part === 'day') return [1, daysIn(date.getFullYear(), date.getMonth() + 1)];
  return [0, part === 'hour' ? 23 : 59];
}

/** The place of the date's part among these values. If it is not there, the last value before it counts. */
export const placeIn = (values: number[], date: Date, part: DatePart) =>
  Math.max(0, values.findLastIndex((value) => value <= readPart(date, part)));

/** The date with one part changed. The 31st becomes the last day of a shorter month, and the bounds hold. */
export function withPart(date: Date, part: DatePart, value: number, bounds: DateBounds = {}) {
  const read = (name: DatePart) => (name === part ? value : readPart(date, name));
  const day = Math.min(read('day'), daysIn(read('year'), read('month')));
  const changed = new Date(read('year'), read('month') - 1, day, read('hour'), read('minute'), read('second'));
  const { minimumDate = changed, maximumDate = changed, minuteInterval = 1 } = bounds;
  const near = changed < minimumDate ? minimumDate : changed > maximumDate ? maximumDate : changed;
  if (minuteInterval === 1) return near;
  const minutes = valuesOf('minute', near, bounds);
  return new Date(new Date(near).setMinutes(minutes[placeIn(minutes, near, 'minute')]));
}
