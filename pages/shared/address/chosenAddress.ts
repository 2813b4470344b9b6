/**
 * The chosen address after the address book has loaded anew: as the book has it now or, if the book has lost it, the first
 * one, which is the member's usual address. An address without a `FGUID` is an order's own, and stays.
 */
export const chosenAddress = <Address extends { FGUID?: string | null }>(book: Address[], taken?: Address) =>
  book.find(({ FGUID }) => FGUID === taken?.FGUID) ?? (taken?.FGUID ? undefined : taken) ?? book[0];
