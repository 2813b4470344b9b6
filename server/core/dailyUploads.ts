import type { Call } from './call';
import { later } from './clock';
import { limits } from './limits';
import { refuse } from './refusal';

/** Counts what a member sends in a day as it arrives: uploads side by side must not exceed the limit together. */
export function dailyUploads() {
  /** By member, as long as he uploads something. At other times the stored rows tell how much he has sent. */
  const days = new Map<string, { bytes: number; uploads: number }>();

  function beginDay(call: Call) {
    const { bytes } = call.row(
      'select coalesce(sum(size + :emptyFile), 0) bytes from file where owner = :member and written > :yesterday',
      { emptyFile: limits.emptyFile, yesterday: later(call.now, -24 * 3600) },
    );
    const day = { bytes, uploads: 0 };
    days.set(call.member, day);
    return day;
  }

  return function beginUpload(call: Call) {
    const day = days.get(call.member) ?? beginDay(call);
    day.uploads++;
    let own = 0;
    const forget = () => {
      day.bytes -= own;
      own = 0;
    };
    const grow = (bytes: number) => {
      own += bytes;
      day.bytes += bytes;
      if (day.bytes <= limits.uploads) return;
      forget(); // At once, so that uploads beside this one still have room.
      throw refuse('今天上传的文件过多，请明天再试');
    };
    return {
      /** Passes the bytes of a file on, and counts them. */
      async *count(chunks: AsyncIterable<Buffer>) {
        grow(limits.emptyFile);
        for await (const chunk of chunks) {
          grow(chunk.length);
          yield chunk;
        }
      },
      /** Ends an upload. One that is not kept counts no longer. */
      end(isKept: boolean) {
        if (!isKept) forget();
        if (!--day.uploads) days.delete(call.member);
      },
    };
  };
}
