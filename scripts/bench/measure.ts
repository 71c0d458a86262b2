import type { Page } from '@playwright/test';
import type { AppPage } from '../browser/AppPage';
import type { Mall } from '../browser/openMall';

/** What one measurement works with: an app of its own, just started. */
export interface Bench {
  app: AppPage;
  page: Page;
  mall: Mall;
}

/** One line of the table. */
export interface Result {
  name: string;
  value: string;
  aim: string;
}

export type Measure = (bench: Bench) => Promise<Result[]>;
