import { defineConfig } from '@playwright/test';
import { chromium } from './scripts/chromium';

const port = Number(process.env.PORT ?? 8190);

export default defineConfig({
  testDir: 'test/e2e',
  outputDir: 'test-results',
  fullyParallel: false,
  workers: 1,
  timeout: 60_000,
  reporter: [['list']],
  use: {
    baseURL: `http://localhost:${port}`,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: 'zh-CN',
    screenshot: 'only-on-failure',
    trace: 'retain-on-failure',
    launchOptions: { executablePath: chromium() },
  },
  webServer: {
    command: 'tsx server/main.ts',
    url: `http://localhost:${port}/`,
    env: { PORT: String(port), DATA: ':memory:', TEST: '1' },
    reuseExistingServer: !process.env.CI,
  },
});
