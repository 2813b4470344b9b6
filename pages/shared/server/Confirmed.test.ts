/*
 * Checks how `Confirmed` orders its requests and what it falls back to, with a server that answers
 * when the test says so. `sent` records each request as it starts, and `settle` ends the latest
 * one. A test must settle a request before the next can start.
 */
import { describe, expect, it } from 'vitest';
import { Confirmed } from './Confirmed';

/** A server whose answers the test gives. */
function startAmount(amount: number) {
  const sent: string[] = [];
  let answer: { resolve: (value?: unknown) => void; reject: (reason?: unknown) => void };
  const value = new Confirmed(amount, (next, confirmed) => {
    sent.push(`${confirmed} to ${next}`);
    return new Promise((resolve, reject) => (answer = { resolve, reject }));
  });
  const settle = async (how: 'resolve' | 'reject') => {
    answer[how]();
    // Lets the loop in `set` go on after the answer, so that the next request is out before the
    // test looks.
    await new Promise((done) => setTimeout(done));
  };
  return { value, sent, settle };
}

describe('a confirmed value', () => {
  it('shows changes at once and sends one after the other, the newest last', async () => {
    const { value, sent, settle } = startAmount(0);
    // Not awaited, since `set` would wait for an answer that comes later. 2 is never sent: 3 has
    // replaced it by then.
    for (const next of [1, 2, 3]) void value.set(next);
    expect(value.shown).toBe(3);
    expect(sent).toEqual(['0 to 1']);
    await settle('resolve');
    expect(sent).toEqual(['0 to 1', '1 to 3']);
    await settle('resolve');
    expect(value).toMatchObject({ shown: 3, confirmed: 3 });
  });

  it('keeps a change that is on its way when the server tells an older value', async () => {
    const { value, settle } = startAmount(1);
    void value.set(5);
    value.confirm(1);
    expect(value.shown).toBe(5);
    await settle('resolve');
    value.confirm(4);
    expect(value.shown).toBe(4);
  });

  it('goes back to what the server has confirmed last', async () => {
    const { value, sent, settle } = startAmount(2);
    void value.set(3);
    void value.set(4);
    await settle('resolve');
    await settle('reject');
    // 3 was confirmed before 4 was refused, so it falls back to 3, not to 2.
    expect(value.shown).toBe(3);
    void value.set(0);
    expect(sent).toEqual(['2 to 3', '3 to 4', '3 to 0']);
    await settle('reject');
    expect(value.shown).toBe(3);
  });
});
