import { limits } from './limits';
import { refuse } from './refusal';

/** Milliseconds that this thread has worked. The clock would also count what others do on the machine. */
export function worked() {
  const { user, system } = process.threadCpuUsage();
  return (user + system) / 1000;
}

let end = Infinity;

/** While one request works with the tables everybody else waits. Whatever makes it long, it ends in time. */
export function briefly<Result>(work: () => Result): Result {
  end = worked() + limits.work;
  try {
    return work();
  } finally {
    end = Infinity;
  }
}

/** Asked before each statement. */
export function goOn() {
  if (end < Infinity && worked() > end) throw refuse('一次处理的内容太多，请减少后再试');
}

let rows = 0;

/** Asked by statements about each row that they look at. To look at the clock takes longer than most rows. */
export function goOnWithRow() {
  if (++rows % 8 === 0) goOn();
  return 1;
}
