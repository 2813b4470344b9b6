/*
 * Checks the reckoning of cart lines, then `Cart` itself against a server played by hand. Each
 * change gets a `send` that notes its name and waits, and the test decides when and how it is
 * answered. This fixes the order of sending, what shows meanwhile, and when the server's rows
 * replace local changes.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { Cart } from './Cart';
import { areTicked, totalOf, type CartLine, type CartShop } from './cartLines';

/**
 * By default a line can be bought and is ticked: one unit at 10 yuan, five on the shelf.
 */
const line = (FgoodsId: string, more: Partial<CartLine> = {}): CartLine => ({
  FgoodsId, FshopId: 'S1', Fname_D1: FgoodsId, Famount: 1, Fcheck: true, Fstate_D1: '已上架', Famount_D1: 5, Fmoney_D1: 10, ...more,
});
const shop = (...lines: CartLine[]): CartShop => ({ FshopId: 'S1', Fname: '一号店', lUH2GkSF: lines });

describe('lines of the cart', () => {
  // In floating point 0.1 * 3 is slightly more than 0.3, so an exact match needs rounding to the
  // fen.
  it('add up to the fen, at the prices that members see', () => {
    const member = { Flevel_NM: 2, Fdiscount_NM: 0.92 };
    expect(totalOf([line('A', { Fmoney_D1: 0.1, Famount: 3 })])).toEqual({ money: 0.3, units: 3 });
    // 18.39 each, not 18.3908.
    expect(totalOf([line('A', { Fmoney_D1: 19.99, Famount: 100, ...member })])).toEqual({ money: 1839, units: 100 });
    // Level 0 is no member, so the factor 0.5 is ignored; level 1 without a factor pays in full:
    // 10 + 10.
    expect(totalOf([line('A', { Flevel_NM: 0, Fdiscount_NM: 0.5 }), line('B', { Flevel_NM: 1 })]).money).toBe(20);
  });

  it('are ticked as a whole when all are that can be bought', () => {
    // Sold out and unticked: it must not keep the rest from counting as all ticked, yet alone it
    // does not count as ticked.
    const lost = line('B', { Famount_D1: 0, Fcheck: false });
    expect(areTicked([shop(line('A'), lost)])).toBe(true);
    expect(areTicked([shop(line('A', { Fcheck: false }))])).toBe(false);
    expect(areTicked([shop(lost)])).toBe(false);
  });
});

describe('a cart', () => {
  /** Changes that the server has been told, and its answers to come. */
  let sent: string[];
  // Oldest first, as `answer` shifts from the front; false rejects the promise.
  let answers: ((isDone: boolean) => void)[];
  let failures: number;
  let cart: Cart;

  const send = (name: string) => () => {
    sent.push(name);
    return new Promise((resolve, reject) => answers.push((isDone) => (isDone ? resolve(0) : reject())));
  };
  // A timer fires after the pending promise callbacks, so the queue has moved on by then.
  const pause = () => new Promise((done) => setTimeout(done));
  const answer = async (isDone = true) => {
    await pause();
    answers.shift()!(isDone);
    await pause();
  };
  // The told total of 7 differs on purpose from what the lines add up to, which shows whether a
  // figure is the server's or reckoned here.
  const tell = (...lines: CartLine[]) => {
    cart.tell([shop(...lines)]);
    cart.tellTotal({ money: 7, units: 1 });
  };
  const setUnits = (goods: string, Famount: number) => cart.change([line(goods)], { Famount }, send(`${goods}=${Famount}`));
  const shown = () =>
    cart.shops!.flatMap(({ lUH2GkSF }) => lUH2GkSF)
      .map(({ FgoodsId, Famount, Fcheck }) => `${FgoodsId}${Famount}${Fcheck ? '*' : ''}`).join(' ');

  beforeEach(() => {
    [sent, answers, failures] = [[], [], 0];
    cart = new Cart({ changed() {}, failed: () => failures++ });
    tell(line('A'), line('B'));
    expect(cart.total).toEqual({ money: 7, units: 1 });
  });

  // A=2 is already on its way, so A=3 becomes a new change, which A=4 overwrites. A=5 cannot
  // merge, because only the last change is looked at and that is now B's. The total is 5 * 10, as
  // B is unticked.
  it('shows changes at once and sends them in the order of the taps, each line\'s newest amount once', async () => {
    setUnits('A', 2);
    await pause();
    setUnits('A', 3);
    setUnits('A', 4);
    cart.change([line('B')], { Fcheck: false }, send('B off'));
    setUnits('A', 5);
    expect(shown()).toBe('A5* B1');
    expect(cart.total).toEqual({ money: 50, units: 5 });
    for (let count = 0; count < 4; count++) await answer();
    expect(sent).toEqual(['A=2', 'A=4', 'B off', 'A=5']);
    expect(failures).toBe(0);
  });

  // Removing the only line left empties the cart, since a shop without lines is dropped. The
  // refusal brings A back but not B, whose removal was made.
  it('takes back a change that fails, and no other', async () => {
    setUnits('A', 9);
    setUnits('B', 0);
    expect(shown()).toBe('A9*');
    await answer(false);
    expect(shown()).toBe('A1*');
    await answer();
    expect(failures).toBe(1);
    setUnits('A', 0);
    expect(cart.shops).toEqual([]);
    await answer(false);
    expect(shown()).toBe('A1*');
  });

  // `push` returns the new length, so the 2 shows that the step's own answer is passed on.
  it('is settled after the last change, and not when one has failed', async () => {
    const settle = async () => sent.push('settle');
    setUnits('A', 2);
    const done = cart.afterChanges(settle);
    await pause();
    expect(sent).toEqual(['A=2']);
    await answer();
    expect(await done).toBe(2);

    setUnits('A', 9);
    const refused = cart.afterChanges(settle);
    await answer(false);
    expect(await refused).toBeUndefined();
    expect(sent).toEqual(['A=2', 'settle', 'A=9']);
  });

  // A's change is made after the first `ask`, so those rows may lack it and it stays on top: 20 +
  // 30 + 10 is 60. The second `ask` covers A, whose 7 then comes from the server, but not B, still
  // unanswered. With no change left, the told total counts again.
  it('keeps what is made until the server has been asked after that', async () => {
    cart.ask();
    setUnits('A', 2);
    await answer();
    setUnits('B', 3);
    tell(line('A'), line('B'), line('C'));
    expect(shown()).toBe('A2* B3* C1*');
    expect(cart.total.money).toBe(60);
    cart.ask();
    tell(line('A', { Famount: 7 }), line('B'));
    expect(shown()).toBe('A7* B3*');
    await answer();
    cart.ask();
    tell(line('A'), line('B', { Famount: 3 }));
    expect([shown(), cart.total.money]).toEqual(['A1* B3*', 7]);
  });
});
