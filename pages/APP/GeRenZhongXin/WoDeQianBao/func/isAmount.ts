/** Whether a text is an amount in yuan: more than 0, with two decimals at most. */
export const isAmount = (text: string) => /^([1-9]\d*(\.\d{1,2})?|0\.(0[1-9]|[1-9]\d?))$/.test(text);
