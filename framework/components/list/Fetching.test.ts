/*
 * Drives the paging logic with a small list in place of a real one. Requests are collected, so
 * each test decides when, and in which order, they are answered.
 */
import { expect, it, vi } from 'vitest';
import { Fetching } from './Fetching';

/** A list of its owner's rows, which arrive when the test delivers them. */
function open() {
  let rows: number[] = [];
  const requests: { page: number; deliver: (rows: number[], pageSize?: number) => void; abort: () => void }[] = [];
  const fetching: Fetching = new Fetching(
    (page, deliver, abort) => requests.push({ page, deliver, abort }),
    {
      postRefresh(next, pageSize) {
        rows = next;
        fetching.took(1, next.length, pageSize);
      },
      postPaginate(next, pageSize) {
        rows = [...rows, ...next];
        // `next` still names the page just fetched, because `took` moves the position only now.
        fetching.took(fetching.next, next.length, pageSize);
      },
    },
    vi.fn(),
  );
  return { fetching, requests, rows: () => rows };
}

it('goes on until a page is not full, and starts over', () => {
  const { fetching, requests, rows } = open();
  void fetching.refresh();
  requests[0].deliver([1, 2], 2);
  fetching.more();
  // Ignored, since page 2 is still loading.
  fetching.more();
  requests[1].deliver([3], 2);
  // One row on a page of two marked the end, so nothing is asked.
  fetching.more();
  expect([requests.map(({ page }) => page), rows()]).toEqual([[1, 2], [1, 2, 3]]);
  void fetching.refresh();
  requests[2].deliver([4], 2);
  expect([requests[2].page, rows()]).toEqual([1, [4]]);
});

it('rests when the rows come another way', async () => {
  const { fetching, requests } = open();
  const refreshing = fetching.refresh();
  // This also settles the promise of the open refresh; without it the await below would never end.
  fetching.took(1, 2, 2);
  await refreshing;
  fetching.more();
  expect(requests.map(({ page }) => page)).toEqual([1, 2]);
});

it('drops what comes too late, and waits to be asked again after a failure', () => {
  const { fetching, requests, rows } = open();
  void fetching.refresh();
  void fetching.refresh();
  requests[1].deliver([2], 1);
  // The second refresh has made this request outdated, so its row is dropped.
  requests[0].deliver([1], 1);
  expect(rows()).toEqual([2]);
  fetching.more();
  requests[2].abort();
  // After a failure only `retry` or a refresh asks again, so the count stays at three.
  fetching.more();
  expect([requests.length, fetching.hasFailed]).toEqual([3, true]);
  fetching.retry();
  expect(requests[3].page).toBe(2);
});
