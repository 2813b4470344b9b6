/** A mobile number without what people write around its digits: blanks, "-" and "+86". Other numbers stay as they are. */
export function mobileNumber(typed: string) {
  const digits = typed.replace(/^\s*\+86|[\s-]/g, '');
  return /^1\d{0,10}$/.test(digits) ? digits : typed;
}
