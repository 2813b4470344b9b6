/*
 * Turns a timestamp into a text whose form depends on how far it lies from the time that
 * `JIMMessageUtils.getCreateTime` gives.
 */
import { JIMMessageUtils } from '#/framework/jim/JIMMessageUtils';

const weekdays = ['星期天', '星期一', '星期二', '星期三', '星期四', '星期五', '星期六'];

const two = (value: number) => String(value).padStart(2, '0');

/** The time of a message. The longer ago it was, the more the text tells. */
export function dateformat(time: number, withTime = false) {
  const [date, today] = [new Date(time), new Date(JIMMessageUtils.getCreateTime())];
  const clock = `${two(date.getHours())}:${two(date.getMinutes())}`;
  const day = `${two(date.getMonth() + 1)}-${two(date.getDate())}`;
  const isThisMonth = date.getFullYear() === today.getFullYear() && date.getMonth() === today.getMonth();
  const daysAgo = today.getDate() - date.getDate();
  // Has to come before `daysAgo` is used, which compares days of the month only: on 1 June, 31 May
  // would count as 1 - 31 = -30.
  if (!isThisMonth) return `${date.getFullYear()}-${day} ${clock}`;
  if (!daysAgo) return clock;
  if (daysAgo < 7) return `${weekdays[date.getDay()]}${withTime ? ` ${clock}` : ''}`;
  return `${day} ${clock}`;
}
