import { limits } from './limits';
import { refuse } from './refusal';

/** Milliseconds that this thread has worked. The clock would also count what others do on the machine. */
export function worked() {
  const { user, system } = process.threadCpuUsage();
  return (user + system) / 1000;
}

let end = Infinity;

/** Runs work with the tables, and ends it when it takes too long: everybody else has to wait for it. */
export function briefly<Result>(work: () => Result): Result {
  end = worked() + limits.work;
  try {
    return work();
  } finally {
    end = Infinity;
  }
}

/** Refuses to go on when the work has taken too long. Called before each statement. */
export function goOn() {
  if (end < Infinity && worked() > end) throw refuse('一次处理的内容太多，请减少后再试');
}

let rows = 0;

/** The same, called by statements for each row that they read. Only some calls check the time: that takes longer than a row. */
export function goOnWithRow() {
  if (++rows % 8 === 0) goOn();
  return 1;
}
