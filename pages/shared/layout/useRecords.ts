import { useEffect, useReducer } from 'react';
import type { Collection } from '#/framework/data/Collection';
import { usePage } from '#/framework/runtime/page/holder';

/** A data set of the page, for a part of it that is drawn anew when rows come, or fail to. */
export function useRecords(dataset: string): { records: Collection; isAnswered: boolean; hasFailed: boolean } {
  const records = usePage()[dataset];
  const [{ event }, happen] = useReducer((_before: { event: string }, event: string) => ({ event }), { event: '' });
  useEffect(() => {
    const listening = ['beginload', 'afterload', 'loaderror'].map((name) => records.on(name, () => happen(name)));
    return () => listening.forEach((one: { remove(): void }) => one.remove());
  }, [records]);
  const hasFailed = event === 'loaderror';
  return { records, hasFailed, isAnswered: hasFailed || event === 'afterload' };
}
