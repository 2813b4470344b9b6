import { defineConfig } from '@playwright/test';
import { chromium } from './scripts/chromium';

// Tests write times as the mall does. Their servers and phones stand elsewhere: it must not matter.
process.env.TZ = 'Asia/Shanghai';

export default defineConfig({
  testDir: 'test/e2e',
  outputDir: 'test-results',
  workers: '75%',
  fullyParallel: true,
  timeout: 90_000,
  expect: { timeout: 10_000 },
  // A machine that stalls for a moment is no fault of the app; a fault shows again.
  retries: process.env.CI ? 2 : 1,
  reporter: [['list']],
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: 'zh-CN',
    timezoneId: 'Europe/Berlin',
    screenshot: 'only-on-failure',
    trace: 'on-first-retry',
    launchOptions: { executablePath: chromium() },
  },
});
