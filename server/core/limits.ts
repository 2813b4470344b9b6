const megabyte = 1024 * 1024;

/** What anybody may ask for at once. Pages need a small part of it: more would make others wait, or fill the machine. */
export const limits = {
  /** Characters of a text that an operation reads. Saved texts have the length of their field. */
  text: 5000,
  /** Characters of a request's mark (the app's have 36), and the number of a member's answers that are kept by their marks. */
  mark: 50,
  answers: 100,
  /** Rows in a list that comes in, and in one that goes out. */
  sentRows: 1000,
  shownRows: 5000,
  /** Characters in a list that goes out. */
  shownText: 2_000_000,
  /** Conditions of a query, the single values in them, and the characters of a text that is looked for. */
  conditions: 100,
  values: 1000,
  search: 200,
  /** Milliseconds of work with the tables. This ends requests that are slow though they keep all other limits. */
  work: 500,
  /** Fen in one amount: sums have to stay readable. */
  amount: 1_000_000_000,

  /** Bytes of a message over a socket, of a file, and of all that a member uploads in a day. */
  message: 200_000,
  file: 200 * megabyte,
  uploads: 2000 * megabyte,
  /** Bytes that the disk needs for a file beside its content: these count, too. */
  emptyFile: 4096,
  /** In the chat: characters of a message and of what it carries besides, a member's messages in a minute, a group's members. */
  chatText: 10_000,
  chatMessages: 300,
  chatMembers: 500,
  /** Tasks that a member can give to others in a minute. */
  tasks: 60,
  /** What a member can write for all to see, or for the office, in a minute and in a day. */
  articles: [5, 30],
  comments: [20, 300],
  feedback: [5, 30],
  /** The same for other rows that cost him nothing, such as addresses or orders that he does not pay. */
  freeRows: [300, 3000],
  /** The names by which a member's latest rows are known when he sends them again. */
  savedNames: 5000,
  /** Pixels of a picture that the server makes smaller. Larger ones stay as they are. */
  pixels: 50_000_000,
  /** Milliseconds that a picture waits for its turn to be made smaller, and that the work itself may take. */
  picture: 3000,
  /** Milliseconds that a request may take to arrive, such as a film on a slow network, and that it may be silent on its way. */
  arrival: 2 * 3600_000,
  silence: 120_000,
  /**
   * Bytes of a body that comes in at once, the milliseconds that a larger one waits for each before it from its address, and
   * how many of them may be under way from there.
   */
  smallBody: 64 * 1024,
  slowBody: 1000,
  largeBodies: 100,
  /** Requests on one connection that wait for their answers. */
  unanswered: 10,
};
