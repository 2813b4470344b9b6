import { inOrder } from '#/platform/inOrder';
import { onSale, totalOf, type CartLine, type CartShop, type CartTotal } from './cartLines';

/** Says how lines are to be, whatever they were, so that it holds for rows that are loaded meanwhile too. */
interface Change {
  goodsIds: string[];
  /** Without any units a line is gone. */
  values: { Famount: number } | { Fcheck: boolean };
  send: () => Promise<unknown>;
  isSent?: boolean;
}

interface CartEvents {
  changed(): void;
  /** The last of the changes under way has been answered. */
  answered(hasFailed: boolean): void;
}

/**
 * The cart as people see it: what the server has, and on top of it what they have changed since. Changes show at once
 * and go out one after the other, as they were made. One that fails is gone, and the cart is as if it had never been.
 */
export class Cart {
  /** Empty until the server has told. */
  shops?: CartShop[];

  private known?: CartShop[];
  private told?: CartTotal;
  private waiting: Change[] = [];
  private failures = 0;
  private hasFailed = false;
  private readonly inTurn = inOrder();

  constructor(private readonly events: CartEvents) {}

  /** Asks the server when it has answered all changes: an older answer would undo them on the screen. */
  load(ask: () => Promise<{ shops: CartShop[]; total?: CartTotal }>) {
    return this.inTurn(async () => {
      const { shops, total } = await ask();
      this.known = shops;
      this.told = this.waiting.length ? undefined : total;
      this.show();
    });
  }

  /** Nobody is signed in. */
  clear() {
    this.known = undefined;
    this.show();
  }

  change(lines: CartLine[], values: Change['values'], send: Change['send']) {
    const change: Change = { goodsIds: lines.map(({ FgoodsId }) => FgoodsId), values, send };
    const last = this.waiting.at(-1);
    // Of many taps on plus only the newest amount needs to go out.
    if (last && !last.isSent && targetOf(last) === targetOf(change)) Object.assign(last, change);
    else {
      this.waiting.push(change);
      void this.inTurn(this.sendNext);
    }
    this.told = undefined;
    this.show();
  }

  private sendNext = async () => {
    const [change] = this.waiting;
    change.isSent = true;
    try {
      await change.send();
      this.known = changed(this.known!, change);
    } catch {
      // The message bar has told why.
      this.failures++;
      this.hasFailed = true;
    }
    this.waiting.shift();
    this.show();
    if (this.waiting.length) return;
    const { hasFailed } = this;
    this.hasFailed = false;
    this.events.answered(hasFailed);
  };

  /** Takes this step once all changes are made. When one of them fails the cart is not what was seen: then it does not. */
  afterChanges<Answer>(step: () => Promise<Answer>): Promise<Answer | undefined> {
    const { failures } = this;
    return this.inTurn(async () => (this.failures === failures ? step() : undefined));
  }

  /** Of what is ticked: as the server has told, until something changes. */
  get total(): CartTotal {
    return this.told ?? totalOf(onSale(this.shops ?? []).filter(({ Fcheck }) => Fcheck));
  }

  /** All units that can be bought, ticked or not. */
  get units() {
    return totalOf(onSale(this.shops ?? [])).units;
  }

  private show() {
    this.shops = this.known && this.waiting.reduce(changed, this.known);
    this.events.changed();
  }
}

const targetOf = ({ goodsIds, values }: Change) => [...Object.keys(values), ...goodsIds].join();

const changed = (shops: CartShop[], { goodsIds, values }: Change) =>
  shops
    .map((shop) => ({
      ...shop,
      lUH2GkSF: shop.lUH2GkSF
        .map((line) => (goodsIds.includes(line.FgoodsId) ? { ...line, ...values } : line))
        .filter(({ Famount }) => Famount > 0),
    }))
    .filter(({ lUH2GkSF }) => lUH2GkSF.length);
