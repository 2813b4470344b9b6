/*
 * Turns the seconds between two times into words, from the largest unit down.
 */
import { t } from '#/framework/core/i18n';
import { DateFunc, type Time } from '#/framework/core/values/DateFunc';

const units = { common_day_a: 86_400, common_hour_a: 3600, common_minute: 60 };

/** How long a step has taken: "1天2小时5秒". */
export function durationText(from: Time, to: Time) {
  // 90061 seconds leave 3661 after the day, 61 after the hour and 1 after the minute.
  let rest = DateFunc.secondsBetween(from, to);
  const parts = Object.entries(units).map(([unit, seconds]) => {
    if (rest < seconds) return '';
    const count = Math.floor(rest / seconds);
    rest -= count * seconds;
    return count + t(unit);
  });
  return `${parts.join('')}${rest}${t('common_second')}`;
}
