/** Days as texts, "2027-01-31", without a time zone that could move them. */
const dayMs = 24 * 60 * 60 * 1000;
const toDate = (day: string) => new Date(`${day}T00:00:00Z`);
const toDay = (date: Date) => date.toISOString().slice(0, 10);

export const addDays = (day: string, count: number) => toDay(new Date(toDate(day).getTime() + count * dayMs));

/** The same day of another month, or its last one. */
export function addMonths(day: string, count: number) {
  const date = toDate(day);
  const first = new Date(Date.UTC(date.getUTCFullYear(), date.getUTCMonth() + count, 1));
  const last = new Date(Date.UTC(first.getUTCFullYear(), first.getUTCMonth() + 1, 0)).getUTCDate();
  return addDays(toDay(first), Math.min(date.getUTCDate(), last) - 1);
}

/** The seven days around this one, from Sunday on. */
export const weekOf = (day: string) => {
  const sunday = addDays(day, -toDate(day).getUTCDay());
  return Array.from({ length: 7 }, (_, index) => addDays(sunday, index));
};

/** All weeks that have days of the month. */
export function weeksOfMonth(day: string) {
  const month = day.slice(0, 7);
  const weeks = [weekOf(`${month}-01`)];
  while (true) {
    const next = addDays(weeks.at(-1)![6], 1);
    if (!next.startsWith(month)) return weeks;
    weeks.push(weekOf(next));
  }
}
