interface Shelf {
  /** How many there are. */
  stock: unknown;
  /** Missing in lists that hold only goods on the shelf. */
  state?: string | null;
  /** Goods may be both off the shelf and sold out. Their own page says the former, all others the latter. */
  isStateFirst?: boolean;
}

/** Why goods cannot be bought now. */
export function hindranceOf({ stock, state = '已上架', isStateFirst }: Shelf) {
  const [isThere, isListed] = [Number(stock) > 0, state === '已上架'];
  if (isThere && isListed) return undefined;
  return (isStateFirst ? state && !isListed : isThere) ? '已下架' : '补货中';
}
