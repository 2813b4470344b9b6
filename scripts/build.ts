import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const sources = ['app', 'framework', 'pages', 'platform', 'public', 'index.ts', 'app.json', 'babel.config.ts', 'metro.config.ts', 'package-lock.json'];
const output = 'dist/web';
const stamp = `${output}/.sources`;

function* files(path: string): Generator<string> {
  if (!statSync(path).isDirectory()) yield path;
  else for (const name of readdirSync(path).sort()) yield* files(join(path, name));
}

/** Builds the app for the browser, unless the last build was made of the same sources. */
export function build() {
  const digest = createHash('sha256');
  for (const source of sources) {
    for (const file of files(source)) digest.update(file).update(readFileSync(file));
  }
  const now = digest.digest('hex');
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === now) return;

  console.log('Building the app …');
  const { status } = spawnSync('expo', ['export', '-p', 'web', '--output-dir', output], {
    stdio: 'inherit',
    env: { ...process.env, CI: '1', EXPO_OFFLINE: '1' },
  });
  if (status) process.exit(status);
  writeFileSync(stamp, now);
}

if (import.meta.filename === process.argv[1]) build();
