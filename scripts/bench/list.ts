/*
 * Bundles listPage.tsx in memory, serves it to a Chromium page through intercepted requests, and
 * scrolls the app's list and the bare one in turn. Each run turns the times between animation
 * frames into a count of missed ones, and the sums of five rounds give the printed ratio. The
 * processor is slowed only once the first rows are there, and is set back before the next page
 * loads.
 */
import { resolve } from 'node:path';
import { chromium } from '@playwright/test';
import { build, type Rolldown } from 'vite';
import { chromium as browser } from '../chromium';

/** How many frames the app's list of 5,000 rows drops for each one that a bare list of the toolkit drops. */

const root = resolve(import.meta.dirname, '../..');
const { output } = (await build({
  root,
  configFile: false,
  publicDir: false,
  logLevel: 'error',
  define: { __DEV__: 'false', global: 'globalThis', 'process.env.EXPO_OS': '"web"' },
  resolve: {
    alias: [
      { find: /^#\//, replacement: `${root}/` },
      { find: /^react-native$/, replacement: 'react-native-web' },
      { find: '@react-native/assets-registry/registry', replacement: 'react-native-web/dist/modules/AssetRegistry' },
    ],
    extensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.js', '.json'],
  },
  build: {
    write: false,
    rolldownOptions: {
      input: resolve(import.meta.dirname, 'listPage.tsx'),
      output: { codeSplitting: false },
      // Packages may have JSX in .js files, and missing exports: the phone's bundler lets both pass.
      moduleTypes: { '.js': 'jsx' },
      shimMissingExports: true,
    },
  },
})) as Rolldown.RolldownOutput;

const style = 'html, body, main { display: flex; flex-direction: column; height: 100%; margin: 0 }';
const html = `<!doctype html><style>${style}</style><main></main><script type="module" src="/list.js"></script>`;
const chrome = await chromium.launch({ executablePath: browser() });
const page = await chrome.newPage({ viewport: { width: 390, height: 844 } });
// Requests of the page are answered here, so the made-up host needs no server: an address that
// ends in .js gets the bundle, any other the HTML.
await page.route('**', (route) =>
  route.request().url().endsWith('.js')
    ? route.fulfill({ contentType: 'text/javascript', body: output[0].code })
    : route.fulfill({ contentType: 'text/html', body: html }),
);
const devtools = await page.context().newCDPSession(page);

/** Scrolls through some hundred rows on a machine as slow as a phone. */
async function droppedFrames(list: string) {
  await page.goto(`http://list.test/${list}`);
  await page.getByText('会员 3').first().waitFor();
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  // Not awaited yet: the page must record its frames for 4 seconds while the gesture below scrolls
  // 12,000 pixels, which takes about 3.
  const frames = page.evaluate(async () => {
    const times: number[] = [];
    const end = performance.now() + 4000;
    while (performance.now() < end) times.push(await new Promise(requestAnimationFrame));
    return times;
  });
  const gesture = { x: 195, y: 600, yDistance: -12_000, speed: 4000 };
  await devtools.send('Input.synthesizeScrollGesture', { ...gesture, gestureSourceType: 'mouse' });
  const times = await frames;
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  // At 60 frames a second, a gap of 50 ms spans three frames, so two were dropped.
  const late = times.slice(1).map((time, index) => Math.round((time - times[index]) / (1000 / 60)) - 1);
  // Two callbacks close together can round to -1, which must not make up for a real drop.
  return late.reduce((dropped, frames) => dropped + Math.max(frames, 0), 0);
}

const dropped = { '': 0, '?toolkit': 0 };
for (let round = 0; round < 5; round++) {
  for (const list of ['', '?toolkit'] as const) dropped[list] += await droppedFrames(list);
}
await chrome.close();
/**
 * If the bare list drops nothing, dividing by 1 keeps the ratio finite.
 */
const ratio = dropped[''] / Math.max(dropped['?toolkit'], 1);
console.log(`dropped frames of a list of 5,000 rows to a bare list: ${ratio.toFixed(1)}`);
