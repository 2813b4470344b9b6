/** A typed text as its field keeps it: of a number what the text begins with, and nothing when it begins otherwise. */
export function asStored(value: unknown, dbtype?: string) {
  if (typeof value !== 'string') return value;
  if (dbtype === 'dbInt') return numberOr(parseInt(value, 10));
  return dbtype === 'dbDouble' || dbtype === 'dbFloat' ? numberOr(parseFloat(value)) : value;
}

const numberOr = (number: number) => (Number.isNaN(number) ? '' : number);
