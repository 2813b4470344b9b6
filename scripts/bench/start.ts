/*
 * Measures in Chromium how long the home page and an empty app take until a given text shows, and
 * prints the ratio of their medians. The empty app is exported here, but dist/web must have been
 * built before. Each app has its own server, and the two take turns in every round.
 */
import { chromium, type Browser } from '@playwright/test';
import { createServer } from '#/server/core/server';
import { exportWeb } from '../build';
import { chromium as browser } from '../chromium';

/** How much longer the home page takes to show goods than an empty app on the same libraries takes for its first text. */

await exportWeb('../../../dist/empty', `${import.meta.dirname}/empty`);

async function timeToText(chrome: Browser, address: string, text: string) {
  const page = await chrome.newPage({ viewport: { width: 390, height: 844 } });
  // Runs before the page's own scripts, so the observer is in place however early the text comes.
  await page.addInitScript((wanted) => {
    new MutationObserver((_changes, observer) => {
      if (!document.getElementById('root')?.textContent?.includes(wanted)) return;
      observer.disconnect();
      // The frame callback comes before the paint and the timeout after it, so the time includes
      // drawing the text. It counts from the start of the navigation.
      requestAnimationFrame(() => setTimeout(() => Object.assign(window, { shownAfter: performance.now() })));
    }).observe(document, { childList: true, subtree: true, characterData: true });
  }, text);
  await page.goto(address);
  const shown = await page.waitForFunction('window.shownAfter');
  const time = Number(await shown.jsonValue());
  await page.close();
  return time;
}

const chrome = await chromium.launch({ executablePath: browser() });
const sides = await Promise.all(
  [
    { app: 'dist/web', text: '优选价' },
    { app: 'dist/empty', text: 'Hello' },
  ].map(async ({ app, text }) => {
    // Port 0 lets the system pick a free one for each server.
    const server = await createServer({ data: ':memory:', app });
    return { server, text, address: await server.listen({ port: 0, host: '127.0.0.1' }), times: [] as number[] };
  }),
);
// The first round warms up the servers.
for (let round = 0; round < 10; round++) {
  for (const { address, text, times } of sides) {
    const time = await timeToText(chrome, address, text);
    if (round) times.push(time);
  }
}
await chrome.close();
await Promise.all(sides.map(({ server }) => server.close()));

/**
 * Ten rounds without the first leave nine times, so the median is at index 9 >> 1 = 4.
 */
const [home, empty] = sides.map(({ times }) => times.sort((one, other) => one - other)[times.length >> 1]);
console.log(`start to the first goods, against an empty app to its first text: ${(home / empty).toFixed(1)}`);
