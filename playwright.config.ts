import { defineConfig } from '@playwright/test';
import { findBrowser } from './scripts/browser/findBrowser';
import './scripts/testClock';

export default defineConfig({
  testDir: 'e2e',
  globalSetup: './e2e/globalSetup.ts',
  outputDir: 'dist/e2e',
  fullyParallel: true,
  // Use more workers than processors, because end-to-end tests spend half of their time waiting for animations.
  workers: '150%',
  // The limit is high, because a test may take minutes on a busy machine. It only matters if a test hangs.
  timeout: 600_000,
  expect: { timeout: 60_000 },
  reporter: './e2e/reporter.ts',
  use: {
    viewport: { width: 390, height: 844 },
    locale: 'zh-CN',
    hasTouch: true,
    screenshot: 'only-on-failure',
    launchOptions: { executablePath: findBrowser() },
  },
});
