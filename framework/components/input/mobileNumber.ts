/** Chinese keyboards have digits as wide as their other signs. */
export const plainDigits = (typed: string) =>
  typed.replace(/[０-９＋－．]/g, (wide) => String.fromCharCode(wide.charCodeAt(0) - 0xfee0));

/** A mobile number without what people write around its digits: blanks, "-" and "+86". Other numbers stay as they are. */
export function mobileNumber(given: string) {
  const typed = plainDigits(given);
  const digits = typed.replace(/^\s*\+86|[\s-]/g, '');
  return /^1\d{0,10}$/.test(digits) ? digits : typed;
}
