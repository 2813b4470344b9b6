/**
 * What becomes of the address that was taken when the book comes anew: it is as the book has it now, or gives way to the
 * first, which is the usual. One without a `FGUID` is an order's own, and stays.
 */
export const chosenAddress = <Address extends { FGUID?: string | null }>(book: Address[], taken?: Address) =>
  book.find(({ FGUID }) => FGUID === taken?.FGUID) ?? (taken?.FGUID ? undefined : taken) ?? book[0];
