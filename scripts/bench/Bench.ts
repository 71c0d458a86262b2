import type { Browser, CDPSession } from '@playwright/test';
import { AppPage } from '../browser/AppPage';
import { acceptAgreements, logIn } from '../browser/browserSetup';
import type { RunningBackend } from '../browser/startBackend';

/** One measurement. `measure` resolves to its result as text. */
export interface Benchmark {
  name: string;
  target: string;
  measure: (bench: Bench) => Promise<string>;
}

export const median = (numbers: number[]) => [...numbers].sort((a, b) => a - b)[numbers.length >> 1];
export const formatMs = (duration: number) => `${Math.round(duration)} ms`;

/** Browser settings of a phone. */
export const phoneContext = { viewport: { width: 390, height: 844 }, locale: 'zh-CN' };

/** The environment of the benchmarks: release builds, each with its own local backend, and new pages in one browser. */
export class Bench {
  constructor(
    private readonly browser: Browser,
    readonly folders: { app: string; android: string },
    readonly backend: RunningBackend,
    /** Serves minimal pages to compare the app with, from `buildPlainPages`. */
    readonly plainBackend: RunningBackend,
  ) {}

  /** Opens an empty page, for a guest or for the user with this mobile number. */
  async newPage(mobile?: string) {
    const context = await this.browser.newContext(phoneContext);
    if (mobile) await logIn(context, this.backend, mobile);
    await acceptAgreements(context, this.backend);
    return context.newPage();
  }

  /** Starts the app and waits until it is idle. `tools` is a DevTools session for that page. */
  async startApp(mobile?: string): Promise<{ app: AppPage; tools: CDPSession }> {
    const page = await this.newPage(mobile);
    const app = new AppPage(page);
    await app.start(this.backend.url);
    return { app, tools: await page.context().newCDPSession(page) };
  }
}
