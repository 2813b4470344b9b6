import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const sources = ['start', 'app', 'framework', 'pages', 'platform', 'public', 'index.ts', 'app.json', 'babel.config.ts', 'metro.config.ts', 'package-lock.json'];
const output = 'dist/web';
const stamp = `${output}/.sources`;

function* files(path: string): Generator<string> {
  if (!statSync(path).isDirectory()) yield path;
  else for (const name of readdirSync(path).sort()) yield* files(join(path, name));
}

/** Bundles the app in that folder for the browser. */
export function exportWeb(output: string, cwd?: string) {
  const { status } = spawnSync('expo', ['export', '-p', 'web', '--output-dir', output], {
    cwd,
    stdio: 'inherit',
    env: { ...process.env, CI: '1', EXPO_OFFLINE: '1' },
  });
  // A bundler that was killed, or never started, has no status.
  if (status !== 0) process.exit(status ?? 1);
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
  exportWeb(output);
  writeFileSync(stamp, now);
}

if (import.meta.filename === process.argv[1]) build();
