import { randomUUID } from 'node:crypto';
import { existsSync, mkdirSync, renameSync, rmSync } from 'node:fs';
import { dirname, join } from 'node:path';
import sharp from 'sharp';
import { limits } from './limits';

// Only these formats are read, whatever a file's name says: a drawing can keep the machine busy for hours.
sharp.block({ operation: ['VipsForeignLoad'] });
sharp.unblock({ operation: ['VipsForeignLoadJpeg', 'VipsForeignLoadPng', 'VipsForeignLoadWebp'] });

const widths = ['200', '400', '800', '1200'];

/** Where a picture of that name may lie in other widths. */
export const smallerOnes = (folder: string, name: string) => widths.map((width) => join(folder, width, `${name}.webp`));

let last: Promise<unknown> = Promise.resolve();

/** Works on one picture after the other: the same threads also read files and check passwords. */
function inTurn(work: () => Promise<unknown>) {
  const done = last.then(work);
  last = done.catch(() => {});
  return done;
}

interface Smaller {
  /** Where the picture lies in that width. Nothing where there is only the picture itself. */
  place?: string;
  /** Whether there was no time to make it: many wait, or this one takes too long. */
  isLate?: boolean;
}

/** The picture in that width. It is made when it is first asked for. */
export async function inWidth(picture: string, width: string | undefined, folder: string, name: string): Promise<Smaller> {
  if (!widths.includes(width!) || !/\.(jpe?g|png|webp)$/i.test(picture)) return {};
  const place = join(width!, `${name}.webp`);
  const target = join(folder, place);
  if (existsSync(target)) return { place };
  mkdirSync(dirname(target), { recursive: true });
  const asked = performance.now();
  const isLate = () => performance.now() - asked > limits.picture;
  // Another server may be making it, too: the draft gets its name when it is whole.
  const draft = `${target}.${randomUUID()}`;
  try {
    await inTurn(async () => {
      if (existsSync(target)) return;
      if (isLate()) throw new Error('Its turn has come too late');
      await sharp(picture, { animated: true, limitInputPixels: limits.pixels }).timeout({ seconds: limits.picture / 1000 })
        .autoOrient().resize({ width: Number(width), withoutEnlargement: true }).webp({ quality: 80 }).toFile(draft);
      renameSync(draft, target);
    });
    return { place };
  } catch {
    rmSync(draft, { force: true });
    return { isLate: isLate() };
  }
}
