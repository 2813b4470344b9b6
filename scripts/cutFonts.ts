/**
 * Cuts the fonts down to what the app writes with them, so that a browser need not load the rest. When another icon is
 * in use: `npx tsx scripts/cutFonts.ts`. Until then its whole family is loaded for it.
 */
import { globSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
// @ts-expect-error It brings no types.
import cut from 'subset-font';

const root = join(import.meta.dirname, '..');
const folder = join(root, 'platform/cut');
const icons = join(root, 'node_modules/@expo/vector-icons/build/vendor/react-native-vector-icons');
const digits = join(root, 'node_modules/@expo-google-fonts/manrope/600SemiBold/Manrope_600SemiBold.ttf');

const sources = globSync('{app,framework,pages,platform,start}/**/*.{ts,tsx}', { cwd: root }).map((file) => readFileSync(join(root, file), 'utf8'));
const words = new Set(sources.flatMap((text) => text.match(/(?<=['"])[a-z][a-z0-9-]*(?=['"])/g) ?? []));
const glyphs: Record<string, number> = JSON.parse(readFileSync(join(icons, 'glyphmaps/Ionicons.json'), 'utf8'));
const used = Object.entries(glyphs).filter(([name]) => words.has(name));

async function write(name: string, font: string, characters: string) {
  writeFileSync(join(folder, name), await cut(readFileSync(font), characters, { targetFormat: 'sfnt' }));
}

await write('icons.ttf', join(icons, 'Fonts/Ionicons.ttf'), String.fromCodePoint(...used.map(([, code]) => code)));
await write('digits.ttf', digits, '0123456789.,-+¥');
writeFileSync(join(folder, 'icons.json'), `${JSON.stringify(Object.fromEntries(used), null, 1)}\n`);
