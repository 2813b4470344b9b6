import { uriconfig } from '#/framework/core/config';
import { request } from '#/framework/core/request';
import { serverClock } from '#/framework/core/serverClock';

/** A number counts milliseconds; a text is a time in China as the server writes it, such as "2024-05-01 08:30:00". */
export type Time = Date | number | string | null | undefined;

/** Milliseconds by which China's clocks are ahead of UTC, all the year. The mall's time is theirs, wherever the phone is. */
const ahead = 8 * 3_600_000;

/** A moment by China's calendar and clock. What is too much for one part goes on in the next larger one. */
export const momentOf = (year: number, month: number, day = 1, hour = 0, minute = 0, second = 0) =>
  new Date(Date.UTC(year, month - 1, day, hour, minute, second) - ahead);

/** The letters of patterns, read from a date that is moved `ahead`. Y, D and H mean the same as y, d and h. */
const parts: Record<string, (date: Date) => number> = {
  y: (date) => date.getUTCFullYear(),
  M: (date) => date.getUTCMonth() + 1,
  d: (date) => date.getUTCDate(),
  h: (date) => date.getUTCHours(),
  m: (date) => date.getUTCMinutes(),
  s: (date) => date.getUTCSeconds(),
};

const milliseconds = (from: Time, to: Time) => Number(DateFunc.strToDate(to)) - Number(DateFunc.strToDate(from));

export const DateFunc = {
  /** By the server's clock. As a text it orders correctly against the server's times. */
  now: () => DateFunc.format(serverClock.now(), 'yyyy-MM-dd HH:mm:ss'),

  /** Two letters give two digits and so on; a missing time gives an empty text. */
  format(time: Time, pattern: string) {
    const date = DateFunc.strToDate(time);
    if (!date) return '';
    const inChina = new Date(date.getTime() + ahead);
    return pattern.replace(/[yY]+|M+|[dD]+|[hH]+|m+|s+/g, (letters) => {
      const part = parts[letters[0]!] ?? parts[letters[0]!.toLowerCase()]!;
      return String(part(inChina)).padStart(letters.length, '0');
    });
  },

  dateOf: (time: Time) => DateFunc.format(time, 'yyyy-MM-dd'),

  /** As members read when something was written. */
  minuteOf: (time: Time) => DateFunc.format(time, 'yyyy-MM-dd HH:mm'),

  secondsBetween: (from: Time, to: Time) => Math.trunc(milliseconds(from, to) / 1000),

  /** In whole days. */
  durationOfDate: (from: Time, to: Time) => Math.trunc(milliseconds(from, to) / 86_400_000),

  /** Reads the digits itself, since engines disagree about such texts. "08:30" is today; what is no time gives ''. */
  strToDate(value: Time): Date | '' {
    if (!value) return '';
    if (value instanceof Date) return value;
    // Records that went through JSON write universal time.
    if (typeof value === 'number' || value.endsWith('Z')) return new Date(value);
    const text = value.split('.')[0]!;
    const whole = text.includes(':') && !text.includes('-') ? `${DateFunc.dateOf(new Date())} ${text}` : text;
    const [year, month, day = 1, hour = 0, minute = 0, second = 0] = whole.match(/\d+/g)?.map(Number) ?? [];
    if (year && month) return momentOf(year, month, day, hour, minute, second);
    console.log(`${value} Invalid Date`);
    return '';
  },

  /** What the server's clock says. */
  getServerTimeNow: async () => (await request({ url: uriconfig.getNowTimeUrl, method: 'GET' })).dataPack,
};
