import { useEffect, useRef } from 'react';
import { deviceEvents, type EventName, type Events } from '#/framework/core/emitter';

/** Takes the step each time that one of these events is told. */
export function useEvents<Name extends EventName>(events: readonly Name[], step: (...news: Events[Name]) => void) {
  const newest = useRef(step);
  newest.current = step;
  useEffect(() => {
    const listening = events.map((event) => deviceEvents.on(event, (...news) => newest.current(...news)));
    return () => listening.forEach((subscription) => subscription.remove());
  }, [events.join()]);
}
