/*
 * Sets another zone before importing the clock, whose loading puts China's in its place: 16:30 UTC
 * becomes 00:30.
 */
import { expect, test, vi } from 'vitest';

test('times are written and read as China’s, wherever the server stands', async () => {
  vi.stubEnv('TZ', 'UTC');
  const { later, timeText } = await import('./clock');
  const text = timeText(new Date('2027-01-02T16:30:00Z'));
  expect([text, later(text, 60)]).toEqual(['2027-01-03 00:30:00', '2027-01-03 00:31:00']);
});
