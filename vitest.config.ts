import { defineConfig } from 'vitest/config';

export default defineConfig({
  resolve: {
    alias: [{ find: /^#\//, replacement: `${import.meta.dirname}/` }],
    // Logic runs on the browser's side of platform/, which needs no phone. Tests get the phone's by "./alert.ts?phone": without
    // a query the two may be taken for one another.
    extensions: ['.web.ts', '.web.tsx', '.ts', '.tsx', '.mjs', '.js', '.json'],
  },
  test: {
    include: ['**/*.test.ts'],
    exclude: ['node_modules', 'dist', 'test/e2e'],
    setupFiles: ['test/setup.ts'],
    // Tests write times as the mall does.
    env: { TZ: 'Asia/Shanghai' },
    // Many tests start a real server, on busy machines too.
    testTimeout: 30_000,
    hookTimeout: 60_000,
  },
});
