interface Answer {
  /** "1": the money is back. "0": it will not come, and `message` says why. */
  state?: string | number;
  message?: string;
}

/** How the wait ends: with the money back, without it, or with nobody who waits any more. */
export type RefundEnd = { outcome: 'back' | 'late' | 'left' } | { outcome: 'refused'; message?: string };

const pause = 15_000;
const mostAnswers = 30;

/** Asks whether the money of a cancelled order is back, until that is decided. Failed questions do not count as answers. */
export const awaitRefund = (ask: () => Promise<Answer>, hasLeft: () => boolean, failed: () => void) =>
  new Promise<RefundEnd>((resolve) => {
    let answers = 0;
    const end = (result: RefundEnd) => {
      clearInterval(timer);
      resolve(result);
    };
    const timer = setInterval(async () => {
      if (hasLeft()) return end({ outcome: 'left' });
      const reply = await ask().catch(failed);
      if (hasLeft()) return end({ outcome: 'left' });
      if (!reply) return;
      const state = String(reply.state);
      if (state === '1') end({ outcome: 'back' });
      else if (state === '0') end({ outcome: 'refused', message: reply.message });
      else if (++answers === mostAnswers) end({ outcome: 'late' });
    }, pause);
  });
