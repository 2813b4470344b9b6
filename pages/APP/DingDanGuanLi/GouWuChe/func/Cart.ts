import { inOrder } from '#/platform/inOrder';
import { onSale, totalOf, type CartLine, type CartShop, type CartTotal } from './cartLines';

/** A change says how lines are to be, whatever they were: so it also holds for rows that load meanwhile. */
interface Change {
  goodsIds: string[];
  /** `Famount: 0` removes the lines. */
  values: { Famount: number } | { Fcheck: boolean };
  send: () => Promise<unknown>;
  /** 'sent': on its way to the server. 'made': done there. 'asked': done, and part of the rows that are on their way. */
  stage?: 'sent' | 'made' | 'asked';
}

interface CartEvents {
  changed(): void;
  /** A change has been refused, or its answer got lost. */
  failed(): void;
}

/**
 * The cart as people see it: what the server has told, and on top of it what they have changed since. Changes show at once
 * and go out one after the other, as they were made. One that fails is gone, and the cart is as if it had never been.
 */
export class Cart {
  /** Undefined until the server has answered. */
  shops?: CartShop[];

  private known?: CartShop[];
  private told?: CartTotal;
  private changes: Change[] = [];
  private failures = 0;
  private readonly inTurn = inOrder();

  constructor(private readonly events: CartEvents) {}

  /** Notes that the rows are being loaded. They will hold the changes that the server has made by now, and no later ones. */
  ask() {
    this.told = undefined;
    for (const change of this.changes) if (change.stage === 'made') change.stage = 'asked';
  }

  tell(shops: CartShop[]) {
    this.known = shops;
    this.changes = this.changes.filter(({ stage }) => stage !== 'asked');
    this.show();
  }

  tellTotal(total?: CartTotal) {
    this.told = this.changes.length ? undefined : total;
    this.events.changed();
  }

  change(lines: CartLine[], values: Change['values'], send: Change['send']) {
    const change: Change = { goodsIds: lines.map(({ FgoodsId }) => FgoodsId), values, send };
    const last = this.changes.at(-1);
    // Of many taps on plus only the newest amount needs to go out.
    if (last && !last.stage && targetOf(last) === targetOf(change)) Object.assign(last, change);
    else {
      this.changes.push(change);
      void this.inTurn(this.sendNext);
    }
    this.told = undefined;
    this.show();
  }

  private sendNext = async () => {
    const change = this.changes.find(({ stage }) => !stage)!;
    change.stage = 'sent';
    try {
      await change.send();
      change.stage = 'made';
    } catch {
      // The message bar has told why.
      this.failures++;
      this.changes = this.changes.filter((other) => other !== change);
      this.show();
      this.events.failed();
    }
  };

  /** Takes this step once all changes are made. If one fails, the cart is not what the member has seen: the step is left out. */
  afterChanges<Answer>(step: () => Promise<Answer>): Promise<Answer | undefined> {
    const { failures } = this;
    return this.inTurn(async () => (this.failures === failures ? step() : undefined));
  }

  /** The total of what is ticked: the server's figure, until something changes. */
  get total(): CartTotal {
    return this.told ?? totalOf(onSale(this.shops ?? []).filter(({ Fcheck }) => Fcheck));
  }

  /** All units that can be bought, ticked or not. */
  get units() {
    return totalOf(onSale(this.shops ?? [])).units;
  }

  private show() {
    this.shops = this.known && this.changes.reduce(changed, this.known);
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
