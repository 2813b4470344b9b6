import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

const sources = ['start', 'app', 'framework', 'pages', 'platform', 'public', 'index.ts', 'app.json', 'babel.config.ts', 'metro.config.ts', 'package-lock.json', 'scripts/build.ts'];
const output = 'dist/web';
const stamp = `${output}/.sources`;

function* files(path: string): Generator<string> {
  if (!statSync(path).isDirectory()) yield path;
  else for (const name of readdirSync(path).sort()) yield* files(join(path, name));
}

/** Puts compressed forms beside each file that gains by them: the server need not make them for everybody. */
async function compress(folder: string) {
  // One below the best: the last two hundredths take three times as long.
  const quality = { params: { [constants.BROTLI_PARAM_QUALITY]: 10 } };
  const compressed = [...files(folder)].filter((file) => /\.(js|ttf|ico)$/.test(file)).flatMap((file) => {
    const content = readFileSync(file);
    return [
      promisify(brotliCompress)(content, quality).then((smaller) => writeFileSync(`${file}.br`, smaller)),
      promisify(gzip)(content).then((smaller) => writeFileSync(`${file}.gz`, smaller)),
    ];
  });
  await Promise.all(compressed);
}

/** Bundles the app in that folder for the browser. */
export async function exportWeb(output: string, cwd = '.') {
  const { status } = spawnSync('expo', ['export', '-p', 'web', '--output-dir', output], {
    cwd,
    stdio: 'inherit',
    env: { ...process.env, CI: '1', EXPO_OFFLINE: '1' },
  });
  // A bundler that was killed, or never started, has no status.
  if (status !== 0) process.exit(status ?? 1);
  await compress(join(cwd, output));
}

/** Builds the app for the browser, unless the last build was made of the same sources. */
export async function build() {
  const digest = createHash('sha256');
  for (const source of sources) {
    for (const file of files(source)) digest.update(file).update(readFileSync(file));
  }
  const now = digest.digest('hex');
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === now) return;

  console.log('Building the app …');
  await exportWeb(output);
  writeFileSync(stamp, now);
}

if (import.meta.filename === process.argv[1]) await build();
