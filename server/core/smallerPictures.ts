import { randomUUID } from 'node:crypto';
import { existsSync, mkdirSync, renameSync } from 'node:fs';
import { dirname, join } from 'node:path';
import sharp from 'sharp';

const widths = ['200', '400', '800', '1200'];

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
    await sharp(picture, { animated: true })
      .autoOrient().resize({ width: Number(width), withoutEnlargement: true }).webp({ quality: 80 }).toFile(draft);
    renameSync(draft, target);
    return place;
  } catch {
    return undefined;
  }
}
