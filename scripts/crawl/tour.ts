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
  after: string;
  /** What nobody should ever see. */
  what: string;
}

export async function saveScreenshot(page: Page, { screen, as, after }: Omit<Finding, 'what'>) {
  mkdirSync(SCREENSHOT_FOLDER, { recursive: true });
  await page.screenshot({ path: `${SCREENSHOT_FOLDER}/${screen} ${as} ${after.replace(/\W/g, '_')}.png` });
}
