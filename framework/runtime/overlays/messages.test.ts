/*
 * Drives a fresh `MessageList` under a mocked clock, so its 3500 ms timers and the age of an entry
 * move only when a test advances them. What is shown is read from the list's store through `open`,
 * which skips entries that are closed but still fading. Several tests let time pass between two
 * messages, because age decides whether a complaint gives way to the next.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { MessageList } from '#/framework/runtime/overlays/messages';

let list: MessageList;
const open = () =>
  list.entries
    .get()
    .filter(({ leaving }) => !leaving)
    .map(({ msg }) => msg);

beforeEach(() => {
  vi.useFakeTimers();
  list = new MessageList();
});
afterEach(() => void vi.useRealTimers());

test('a message closes after 3.5 seconds and goes when it has faded', () => {
  list.showMessage('saved', 'success');
  vi.advanceTimersByTime(3499);
  expect(open()).toEqual(['saved']);
  vi.advanceTimersByTime(1);
  expect(open()).toEqual([]);
  // Closing only marks the entry as leaving, so it is still in the store here until its id is
  // removed.
  list.removeMessage(list.entries.get()[0].id);
  expect(list.entries.get()).toEqual([]);
});

test('a sixth message takes the place of the oldest, also within one millisecond', () => {
  // All six share one `Date.now()`, so the oldest is found by its position in the list: five are
  // open when '6' arrives, and the first is closed.
  for (const text of ['1', '2', '3', '4', '5', '6']) list.showMessage(text);
  expect(open()).toEqual(['2', '3', '4', '5', '6']);
});

test('said again, a message stays longer', () => {
  list.showMessage('offline', 'error');
  vi.advanceTimersByTime(3000);
  // Same type and text, so no new entry: the first one's timer starts again at 3000 and ends at
  // 6500. The 'info' below differs in type and becomes a second entry with the same end.
  list.showMessage('offline', 'error');
  list.showMessage('offline', 'info');
  vi.advanceTimersByTime(3000);
  expect(open()).toEqual(['offline', 'offline']);
  vi.advanceTimersByTime(500);
  expect(open()).toEqual([]);
});

test('a message that is being read stays until it is closed', () => {
  list.showMessage({ msg: 'refused', detail: 'why' }, 'error');
  const [{ id }] = list.entries.get();
  list.holdMessage(id);
  vi.advanceTimersByTime(60_000);
  expect(open()).toEqual(['refused']);
  list.closeMessage(id);
  expect(open()).toEqual([]);
});

test('complaints leave with their page; successes, what is being read, and why the page went stay', () => {
  list.showMessage('saved', 'success');
  for (const text of ['no name', 'being read']) list.showMessage(text, 'error');
  list.holdMessage(list.entries.get()[2].id);
  vi.advanceTimersByTime(600);
  // An error calls `goOn` itself before it is added: 'no name', 600 ms old, closes here, while
  // 'being read' has no timer and stays. The explicit `goOn` then finds the new error 0 ms old,
  // under the 500 ms limit.
  list.showMessage('sign in again', 'error');
  list.goOn();
  expect(open()).toEqual(['saved', 'being read', 'sign in again']);
});

test('of complaints that come one after the other the last alone stands there', () => {
  list.showMessage('saved', 'success');
  list.showMessage('no name', 'error');
  vi.advanceTimersByTime(600);
  // 'no phone' closes the 600 ms old 'no name', but is itself 0 ms old when 'no address' comes, so
  // both remain.
  for (const text of ['no phone', 'no address']) list.showMessage(text, 'warn');
  expect(open()).toEqual(['saved', 'no phone', 'no address']);
});

test.each([
  [undefined, 'info'],
  ['warning', 'warn'],
  ['danger', 'error'],
  ['fail', 'error'],
  ['', 'error'],
  ['toString', 'error'],
])('type %j is shown as %s', (given, type) => {
  list.showMessage(undefined, given);
  expect(list.entries.get()[0]).toMatchObject({ msg: '', type });
});
