import { spawnSync } from 'node:child_process';
import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';

const names: string[] = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

function find(): string | undefined {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  const folders: string[] = (process.env.PATH ?? '').split(delimiter);
  return folders.flatMap((folder) => names.map((name) => join(folder, name))).find((path) => {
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
    spawnSync('apt-get', ['install', '-y', 'chromium', 'fonts-noto-cjk'], { stdio: 'inherit' });
    path = find();
  }
  if (!path) throw new Error('The browser tests need Chromium: install it, or name its path in CHROMIUM.');
  return path;
}

if (import.meta.filename === process.argv[1]) console.log(chromium());
