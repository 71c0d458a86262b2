import type { Browser, CDPSession } from '@playwright/test';
import { AppPage } from '../browser/AppPage';
import { acceptAgreements, logIn } from '../browser/browserSetup';
import type { RunningBackend } from '../browser/startBackend';

/** A line of the table. `measure` answers what it found, in words. */
export interface Benchmark {
  name: string;
  target: string;
  measure: (bench: Bench) => Promise<string>;
}

export const median = (numbers: number[]) => [...numbers].sort((a, b) => a - b)[numbers.length >> 1];
export const formatMs = (duration: number) => `${Math.round(duration)} ms`;

/** How the browser opens its pages. */
export const phoneContext = { viewport: { width: 390, height: 844 }, locale: 'zh-CN' };

/** What a row may use: release builds, each with a mall of its own, and fresh pages in one browser. */
export class Bench {
  constructor(
    private readonly browser: Browser,
    readonly folders: { app: string; android: string },
    readonly backend: RunningBackend,
    /** Has the pages that do the least. */
    readonly plainBackend: RunningBackend,
  ) {}

  /** For a guest, or for the person with this mobile number. */
  async newPage(mobile?: string) {
    const context = await this.browser.newContext(phoneContext);
    if (mobile) await logIn(context, this.backend, mobile);
    await acceptAgreements(context, this.backend);
    return context.newPage();
  }

  /** The app, started and at rest, with the browser's own instruments. */
  async startApp(mobile?: string): Promise<{ app: AppPage; tools: CDPSession }> {
    const page = await this.newPage(mobile);
    const app = new AppPage(page);
    await app.start(this.backend.address);
    return { app, tools: await page.context().newCDPSession(page) };
  }
}
