import { randomUUID } from 'node:crypto';
import { existsSync, mkdirSync, renameSync } from 'node:fs';
import { dirname, join } from 'node:path';
import sharp from 'sharp';
import { limits } from './limits';

const widths = ['200', '400', '800', '1200'];

/** Where a picture of that name may lie in other widths. */
export const smallerOnes = (folder: string, name: string) => widths.map((width) => join(folder, width, `${name}.webp`));

let last: Promise<unknown> = Promise.resolve();

/** One after the other: the threads that work on pictures also read files and check passwords. */
function inTurn(work: () => Promise<unknown>) {
  const done = last.then(work);
  last = done.catch(() => {});
  return done;
}

/** Where the picture lies in that width. It is made when it is first asked for; nothing, when there is only the one. */
export async function inWidth(picture: string, width: string | undefined, folder: string, name: string) {
  if (!widths.includes(width!) || !/\.(jpe?g|png|webp)$/i.test(picture)) return undefined;
  const place = join(width!, `${name}.webp`);
  const target = join(folder, place);
  if (existsSync(target)) return place;
  mkdirSync(dirname(target), { recursive: true });
  // Others may be making it, too: it is there whole or not at all.
  const draft = `${target}.${randomUUID()}`;
  try {
    await inTurn(() => sharp(picture, { animated: true, limitInputPixels: limits.pixels })
      .autoOrient().resize({ width: Number(width), withoutEnlargement: true }).webp({ quality: 80 }).toFile(draft));
    renameSync(draft, target);
    return place;
  } catch {
    return undefined;
  }
}
