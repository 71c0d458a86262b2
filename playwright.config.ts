import { defineConfig } from '@playwright/test';
import { findBrowser } from './scripts/browser/findBrowser';
import './scripts/testClock';

export default defineConfig({
  testDir: 'e2e',
  globalSetup: './e2e/globalSetup.ts',
  outputDir: 'dist/journeys',
  fullyParallel: true,
  // Half of its time a journey waits for what moves: more of them than a machine has processors end sooner.
  workers: '150%',
  // Only for what hangs: on a busy machine a journey may take minutes.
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
