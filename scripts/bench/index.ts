import { spawnSync } from 'node:child_process';
import { build } from '../build';

/** `npm run bench`: one measurement after the other, each as a ratio of two runs on this machine. */
await build();
for (const name of ['start', 'data', 'list']) {
  const { status } = spawnSync('tsx', [`scripts/bench/${name}.ts`], { stdio: 'inherit' });
  if (status !== 0) process.exit(status ?? 1);
}
