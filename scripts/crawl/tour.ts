import { mkdirSync } from 'node:fs';
import type { Page } from '@playwright/test';
import type { RouteName } from 'app/pages';

export const SCREENSHOT_FOLDER = 'dist/crawl';

/** Screens that one user opens one after another. */
export interface Tour {
  /** A mobile number, or 'guest'. */
  as: string;
  screens: RouteName[];
}

export interface Finding {
  screen: RouteName;
  as: string;
  /** The response or the step that caused the problem. */
  cause: string;
  /** The problem as text, for example "is blank". */
  problem: string;
}

export async function saveScreenshot(page: Page, { screen, as, cause }: Omit<Finding, 'problem'>) {
  mkdirSync(SCREENSHOT_FOLDER, { recursive: true });
  await page.screenshot({ path: `${SCREENSHOT_FOLDER}/${screen} ${as} ${cause.replace(/\W/g, '_')}.png` });
}
