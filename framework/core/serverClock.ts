/** How many milliseconds the phone's clock is ahead of the project server's. */
let ahead = 0;

/**
 * The project server's clock, by which orders close and offers end: many a phone's is minutes off. It is set by the time
 * at which a reply was written. That is a moment ago by now, so nothing ends here before it has ended at the server.
 */
export const serverClock = {
  now: () => new Date(Date.now() - ahead),

  hear(written?: string | null) {
    const time = Date.parse(written ?? '');
    if (time) ahead = Date.now() - time;
  },
};
