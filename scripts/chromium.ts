import { spawnSync } from 'node:child_process';
import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';

/** The first one has no window to draw, and needs much less work for the same pages. */
const names: string[] = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

function find(): string | undefined {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  const folders: string[] = (process.env.PATH ?? '').split(delimiter);
  return names.flatMap((name) => folders.map((folder) => join(folder, name))).find((path) => {
    try {
      accessSync(path, constants.X_OK);
      return true;
    } catch {
      return false;
    }
  });
}

/** The browser for the tests: the one on the path, else one from the system's packages where they can be installed. */
export function chromium() {
  let path = find();
  if (!path && process.getuid?.() === 0) {
    console.log('Installing Chromium for the browser tests …');
    spawnSync('apt-get', ['update'], { stdio: 'ignore' });
    // Not every system has a package of the first one.
    const isThere = (name: string) =>
      spawnSync('apt-get', ['install', '-y', name, 'fonts-noto-cjk'], { stdio: 'inherit' }).status === 0;
    ['chromium-headless-shell', 'chromium'].some(isThere);
    path = find();
  }
  if (!path) throw new Error('The browser tests need Chromium: install it, or name its path in CHROMIUM.');
  return path;
}

if (import.meta.filename === process.argv[1]) console.log(chromium());
