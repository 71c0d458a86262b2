import { mkdirSync } from 'node:fs';
import type { Page } from '@playwright/test';
import type { RouteName } from 'app/pages';

export const SCREENSHOT_FOLDER = 'dist/crawl';

/** Some screens, tried one after the other by one person. */
export interface Tour {
  /** A mobile number or 'guest'. */
  as: string;
  screens: RouteName[];
}

export interface Finding {
  screen: RouteName;
  as: string;
  /** The answer or the step that led to it. */
  cause: string;
  /** What nobody should ever see. */
  problem: string;
}

export async function saveScreenshot(page: Page, { screen, as, cause }: Omit<Finding, 'problem'>) {
  mkdirSync(SCREENSHOT_FOLDER, { recursive: true });
  await page.screenshot({ path: `${SCREENSHOT_FOLDER}/${screen} ${as} ${cause.replace(/\W/g, '_')}.png` });
}
