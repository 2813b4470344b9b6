/*
 * Runs the wait for a refund on a fake clock, against answers written as a string with one
 * character for each question. The helper counts questions and failures and notes how the wait
 * ended, if it has.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { awaitRefund } from './awaitRefund';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/** The server's answers in turn, the last one again and again; x is a question that fails. */
async function wait(answers: string, seconds: number, leavesAfter = Infinity) {
  const begun = Date.now();
  let questions = 0;
  const failed = vi.fn();
  const ended = vi.fn();
  const ask = async () => {
    // The count goes up before a failure is thrown, so failed questions are in it too.
    const state = answers[Math.min(questions++, answers.length - 1)];
    if (state === 'x') throw new Error();
    return { state, message: '账户异常' };
  };
  // Not awaited: the promise settles only when the clock moves, which the next line does.
  void awaitRefund(ask, () => Date.now() - begun > leavesAfter * 1000, failed).then(ended);
  await vi.advanceTimersByTimeAsync(seconds * 1000);
  // While the wait goes on, `end` is undefined, and toEqual passes over that: such rows leave it
  // out.
  return { questions, failures: failed.mock.calls.length, end: ended.mock.calls[0]?.[0] };
}

// Questions go out every 15 seconds. "221" has had two by second 44 and ends with the third at 45.
// "2" gets its thirtieth answer at 450, so 449 seconds see 29. In "2xx2" the two failures do not
// count, and it takes 32 questions.
test.each([
  ['221', 44, { questions: 2, failures: 0 }],
  ['221', 600, { questions: 3, failures: 0, end: { outcome: 'back' } }],
  ['20', 600, { questions: 2, failures: 0, end: { outcome: 'refused', message: '账户异常' } }],
  ['2', 449, { questions: 29, failures: 0 }],
  ['2', 600, { questions: 30, failures: 0, end: { outcome: 'late' } }],
  ['2xx2', 600, { questions: 32, failures: 2, end: { outcome: 'late' } }],
])('answers %s in %d seconds', async (answers, seconds, expected) => {
  expect(await wait(answers, seconds)).toEqual(expected);
});

// The first question goes out at 15 seconds. At 30 the member, gone since 20, is noticed before a
// second one is asked.
test('who has left asks no more', async () => {
  expect(await wait('2', 600, 20)).toEqual({ questions: 1, failures: 0, end: { outcome: 'left' } });
});
