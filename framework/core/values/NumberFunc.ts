/** The digits as written and how many of them are decimals: 1.2e-7 has eight. */
function write(value: number) {
  const [digits = '', exponent = 0] = String(value).split('e');
  return { digits, exponent: Number(exponent), decimals: (digits.split('.')[1] ?? '').length - Number(exponent) };
}

/** Moves the decimal point as on paper. Multiplying does not: 1.005 × 100 gives 100.49999999999999. */
export function movePoint(value: number, places: number) {
  const { digits, exponent } = write(value);
  return Number(`${digits}e${exponent + places}`);
}

export const groupThousands = (digits: string, separator = ',') =>
  digits.replace(/\d(?=(\d{3})+$)/g, (digit) => digit + separator);

export const NumberFunc = {
  /** Adds as on paper: 0.1 and 0.2 make 0.3. */
  accAdd(a: number, b: number) {
    const decimals = Math.max(0, write(a).decimals, write(b).decimals);
    return Number((a + b).toFixed(Math.min(decimals, 100)));
  },

  /** Rounds a number into the digit places of a pattern such as "￥0.00". A "#" shows no needless zero. */
  format(value: number, pattern: string) {
    const [places = '', before = '', after = ''] = pattern.match(/([0#,]*[0#])(?:\.([0#]+))?/) ?? [];
    const rounded = movePoint(Math.round(movePoint(Math.abs(value), after.length)), -after.length);
    const [whole = '', decimals = ''] = rounded.toFixed(after.length).split('.');

    const digits = whole.padStart(before.replace(/[^0]/g, '').length, '0');
    const needed = after.lastIndexOf('0') + 1;
    const fraction = decimals.slice(0, needed) + decimals.slice(needed).replace(/0+$/, '');
    const text = (before.includes(',') ? groupThousands(digits) : digits) + (fraction && `.${fraction}`);
    return (value < 0 && rounded ? '-' : '') + pattern.replace(places, () => text);
  },
};
