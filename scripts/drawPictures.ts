/**
 * Draws the app's pictures from the drawings in `app/resource/drawn/`. After a change there: `npx tsx scripts/drawPictures.ts`,
 * with the names of those that have changed, or for all.
 * Pictures are three times as large as they are shown, for the sharpest screens.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { chromium } from '@playwright/test';
import { chromium as browserPath } from './chromium';

const folder = join(import.meta.dirname, '../app/resource');
const ground = 'background: linear-gradient(135deg, #7948ea, #ac33c1)';

const pictures: { name: string; drawing?: string; width: number; height: number; scale?: number; style?: string }[] = [
  // The phone's own: the icon, its foreground alone, a notification's sign, and the mark that the splash screen shows.
  { name: 'icon', drawing: 'mark', width: 1024, height: 1024, scale: 1, style: ground },
  { name: 'mark', width: 512, height: 512, scale: 1 },
  { name: 'notification', drawing: 'mark', width: 96, height: 96, scale: 1, style: 'transform: scale(1.3)' },
  { name: 'logo', drawing: 'mark', width: 96, height: 96, style: `${ground}; border-radius: 21px` },
  { name: 'small_logo', drawing: 'mark', width: 32, height: 32, style: `${ground}; border-radius: 7px` },

  { name: 'dltbbj', width: 375, height: 220 },
  { name: 'healthy', width: 55, height: 55 },
  { name: 'emptybg', width: 180, height: 143 },
  { name: 'emptybg_shoppingCar', width: 180, height: 143 },
  { name: 'zccg', width: 375, height: 272, scale: 2 },
  { name: 'kflj', width: 375, height: 211, scale: 2 },
  { name: 'wdhf', width: 116, height: 116 },
  { name: 'goodsScore1', width: 96, height: 76 },
  { name: 'orderTg', width: 16, height: 16 },
  { name: 'parcel', width: 40, height: 40 },
  { name: 'stb', width: 25, height: 25 },
  { name: 'dpjc', width: 16, height: 16 },
  { name: 'dpxx', width: 16, height: 16 },
  { name: 'dpmp', width: 400, height: 520, scale: 2 },
  { name: 'kthyvip', width: 375, height: 1370, scale: 2 },
  { name: 'lpktb', width: 190, height: 190 },
  { name: 'gift_empty', width: 180, height: 143 },
  { name: 'share_gift', width: 132, height: 104 },
  { name: 'checkIns', width: 211, height: 140 },
  { name: 'yhqzw', width: 180, height: 143 },
  { name: 'header_bg', width: 375, height: 205, scale: 2 },
  { name: 'jqqd', width: 180, height: 143 },
  { name: 'tjlogo', width: 96, height: 76 },
  { name: 'kdxz', width: 90, height: 90 },
  { name: 'kdjm', width: 120, height: 120 },
  { name: 'kdzy', width: 120, height: 120 },
  { name: 'smrzzm', width: 160, height: 100 },
  { name: 'smrzfm', width: 160, height: 100 },

  // On the cards that members share, in the format of a mini program.
  { name: 'shop_share', width: 250, height: 200, scale: 2 },
  { name: 'share_wexi', width: 250, height: 200, scale: 2 },
];

const names = process.argv.slice(2);
const browser = await chromium.launch({ executablePath: browserPath() });
for (const { name, drawing = name, width, height, scale = 3, style = '' } of pictures) {
  if (names.length && !names.includes(name)) continue;
  const page = await browser.newPage({ viewport: { width, height }, deviceScaleFactor: scale });
  const svg = readFileSync(join(folder, 'drawn', `${drawing}.svg`), 'utf8');
  await page.setContent(`<body style="margin: 0"><div style="display: grid; overflow: hidden; ${style}">${svg}</div>`);
  await page.screenshot({ path: join(folder, `${name}.png`), omitBackground: true });
  await page.close();
}
await browser.close();
