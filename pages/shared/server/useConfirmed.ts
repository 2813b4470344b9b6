import { useReducer, useRef, useState } from 'react';
import { Confirmed } from '#/pages/shared/server/Confirmed';

/** A `Confirmed` value where it is drawn: `told` is what the server has said last, `send` tells it of a change. */
export function useConfirmed<Value>(told: Value, send: (next: Value) => Promise<unknown>) {
  const [, redraw] = useReducer((times: number) => times + 1, 0);
  const newest = useRef(send);
  newest.current = send;
  const [value] = useState(() => new Confirmed(told, (next) => newest.current(next), redraw));
  const known = useRef(told);
  if (told !== known.current) value.confirm((known.current = told));
  return value;
}
