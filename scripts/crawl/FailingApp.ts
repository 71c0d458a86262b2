import type { Browser, Page } from '@playwright/test';
import { parseFault } from 'backend/parseFault';
import { AppPage } from '../browser/AppPage';
import { acceptAgreements, logIn } from '../browser/browserSetup';
import { type RunningBackend, startBackend } from '../browser/startBackend';
import { inspectScreen } from './inspectScreen';

const MAX_POLLS = 100;
/** Time for what the app does next, where no answer will come. */
const MAX_POLLS_WHILE_HANGING = 5;
/** Longer than the app waits for an answer. */
const NO_RESPONSE_MS = 31_000;
/** What asks again, or asks for more, after the first answer that didn't come. */
const MAX_RETRIES = 4;
/** So many parts of a screen may load by themselves. */
const MAX_PARTS = 4;

export interface FailingAppOptions {
  /** A mobile number or 'guest'. */
  as: string;
  /** What every call answers, as in `parseFault`. */
  fault: string;
}

/** The app in somebody's hands, with a mall of its own that fails. */
export class FailingApp {
  private running: string[] = [];
  private readonly hangs: boolean;
  readonly app: AppPage;

  private constructor(
    readonly page: Page,
    private readonly backend: RunningBackend,
    fault: string,
    readonly close: () => Promise<void>,
  ) {
    this.hangs = fault === 'hang';
    this.app = new AppPage(page, {
      maxPolls: this.hangs ? MAX_POLLS_WHILE_HANGING : MAX_POLLS,
      onUnsettled: (running) => {
        this.running = running;
      },
    });
  }

  static async start(browser: Browser, { as, fault }: FailingAppOptions) {
    const backend = await startBackend();
    const viewport = { width: 390, height: 844 };
    const context = await browser.newContext({ viewport, locale: 'zh-CN', hasTouch: true });
    if (as !== 'guest') await logIn(context, backend, as);
    await acceptAgreements(context, backend);
    backend.server.state.faults.push(
      // Whoever is logged in stays so, or the screens behind the login couldn't be tried.
      { path: '/api/user/hasLogin' },
      { path: '/api/user' },
      { ...parseFault(`GET * ${fault}`), method: undefined },
    );
    const page = await context.newPage();
    await page.clock.install();
    const phone = new FailingApp(page, backend, fault, async () => {
      await context.close();
      await backend.close();
    });
    await phone.app.start(backend.address);
    return phone;
  }

  /** Opens a screen above the first tab; answers whether it stands. */
  async open(screen: string, params?: object): Promise<boolean> {
    await this.app.open('Home');
    this.app.problems.crashes.length = 0;
    this.running = [];
    const isOpen = await this.app.open(screen, params);
    if (this.hangs) await this.waitInVain();
    return isOpen;
  }

  /** Taps what loads again, with a mall that is well; answers whether everything came. */
  async canRecover(): Promise<boolean> {
    const { faults } = this.backend.server.state;
    const kept = faults.splice(0);
    let { retry } = await inspectScreen(this.app);
    for (let part = 0; retry && part < MAX_PARTS; part += 1) {
      // What is gone before the finger is there has come by itself.
      await this.app.tap(retry).catch(() => {});
      ({ retry } = await inspectScreen(this.app));
    }
    faults.push(...kept);
    return !retry;
  }

  /** What still ran when the patience was over. Calls that never end are given up one after the other. */
  get unsettled(): string[] {
    return this.hangs ? [] : this.running;
  }

  private async waitInVain() {
    for (let round = 0; round < MAX_RETRIES; round += 1) {
      await this.page.clock.fastForward(NO_RESPONSE_MS);
      await this.app.settled();
    }
  }
}
