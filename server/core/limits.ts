const megabyte = 1024 * 1024;

/** What anybody may ask for at once. Pages need a small part of it: more would make others wait, or fill the machine. */
export const limits = {
  /** Characters of a value that an operation reads. Saved texts have the length of their field. */
  value: 5000,
  /** Rows in a list that comes in, and in one that goes out. */
  sentRows: 1000,
  shownRows: 5000,
  /** Characters in a list that goes out. */
  shownText: 20_000_000,
  /** Conditions of a query, the values in them that SQL compares one by one, and characters that a text is searched for. */
  conditions: 100,
  comparisons: 1000,
  search: 200,
  /** Milliseconds of work with the tables. */
  work: 500,
  /** Fen in one amount. Sums have to stay readable. */
  amount: 1_000_000_000,

  /** Bytes of a message over a socket, of a file, and of all files that a member sends in a day. */
  message: 10_000,
  file: 200 * megabyte,
  dayOfFiles: 2000 * megabyte,
  /** Of a picture that is shown smaller. Larger ones are shown as they are. */
  pixels: 50_000_000,
  /** Milliseconds until a request has to be there whole, as a film on a slow network is, and of silence meanwhile. */
  arrival: 2 * 3600_000,
  silence: 120_000,
};
