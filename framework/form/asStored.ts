/** A typed text as its field keeps it. Of a number counts what it begins with; a text without one leaves the field empty. */
export function asStored(value: unknown, dbtype?: string) {
  if (typeof value !== 'string') return value;
  if (dbtype === 'dbInt') return numberOr(parseInt(value, 10));
  return dbtype === 'dbDouble' || dbtype === 'dbFloat' ? numberOr(parseFloat(value)) : value;
}

const numberOr = (number: number) => (Number.isNaN(number) ? '' : number);
