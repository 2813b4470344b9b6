import { useEffect, useRef } from 'react';
import { deviceEvents } from '#/framework/core/emitter';

/** Takes the step each time that one of these events is told. */
export function useEvents(events: string[], step: (news?: any) => void) {
  const newest = useRef(step);
  newest.current = step;
  useEffect(() => {
    const listening = events.map((event) => deviceEvents.on(event, (news: unknown) => newest.current(news)));
    return () => listening.forEach((subscription) => subscription.remove());
  }, [events.join()]);
}
