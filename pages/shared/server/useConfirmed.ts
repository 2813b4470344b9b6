import { useReducer, useRef, useState } from 'react';
import { Confirmed } from '#/pages/shared/server/Confirmed';

/**
 * A `Confirmed` value where it is drawn: `told` is what the server has said last, `send` tells it of a change. `record` is
 * the row with `told`: when the row has loaded anew, `told` counts again, even if it is the same as before.
 */
export function useConfirmed<Value>(
  told: Value,
  send: (next: Value, confirmed: Value) => Promise<unknown>,
  record: unknown = told,
) {
  const [, redraw] = useReducer((times: number) => times + 1, 0);
  const newest = useRef(send);
  newest.current = send;
  const [value] = useState(() => new Confirmed(told, (...change) => newest.current(...change), redraw));
  const known = useRef(record);
  if (record !== known.current) {
    known.current = record;
    value.confirm(told);
  }
  return value;
}
