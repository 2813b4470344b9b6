/** Addresses come from stored rows too. Only these kinds may start another app; "pelv" opens this one. */
export const isOpenable = (url: string) => /^(https?|tel|mailto|sms|geo|pelv):/i.test(url);
