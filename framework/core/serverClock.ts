/** By so many milliseconds the phone's clock is ahead of the project server's. */
let ahead = 0;

/**
 * The project server's clock, by which orders close and offers end: many a phone's is minutes off. Each reply says when it
 * was written. That is a moment ago by now, so that nothing ends here before it has ended there.
 */
export const serverClock = {
  now: () => new Date(Date.now() - ahead),

  hear(written?: string | null) {
    const time = Date.parse(written ?? '');
    if (time) ahead = Date.now() - time;
  },
};
