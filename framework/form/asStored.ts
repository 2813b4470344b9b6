/** A typed text as its field stores it. A number field takes the number at the text's start, and stays empty without one. */
export function asStored(value: unknown, dbtype?: string) {
  if (typeof value !== 'string') return value;
  if (dbtype === 'dbInt') return numberOr(parseInt(value, 10));
  return dbtype === 'dbDouble' || dbtype === 'dbFloat' ? numberOr(parseFloat(value)) : value;
}

const numberOr = (number: number) => (Number.isNaN(number) ? '' : number);
