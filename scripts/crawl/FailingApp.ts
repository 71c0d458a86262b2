import type { Browser, Page } from '@playwright/test';
import { parseFault } from 'backend/parseFault';
import { AppPage } from '../browser/AppPage';
import { acceptAgreements, logIn } from '../browser/browserSetup';
import { type RunningBackend, startBackend } from '../browser/startBackend';
import { inspectScreen } from './inspectScreen';

const MAX_POLLS = 100;
/** If requests hang, wait only briefly, because the app never becomes idle. */
const MAX_POLLS_WHILE_HANGING = 5;
/** How long to wait until the app gives up a request without a response: slightly longer than its timeout. */
const NO_RESPONSE_MS = 31_000;
/**
 * Number of request timeouts to wait for. There may be several, because the app may retry or send further requests
 * after each.
 */
const MAX_RETRIES = 4;
/** Maximum number of retry buttons on a screen. */
const MAX_PARTS = 4;

export interface FailingAppOptions {
  /** A mobile number, or 'guest'. */
  as: string;
  /** The response to every request. See `backend/parseFault.ts`. */
  fault: string;
}

/** The app in a browser, with a local backend of its own whose requests fail. */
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
    // Browsers open only six connections to a server, so hanging requests would hold back the next screen's file.
    await context.route('**/_expo/**', async (route) => route.fulfill({ response: await route.fetch() }));
    backend.server.state.faults.push(
      // Login checks must succeed, otherwise the app would log the user out.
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
    await phone.app.start(backend.url);
    return phone;
  }

  /** Opens a screen on top of the home tab. Resolves to whether it has opened. */
  async open(screen: string, params?: object): Promise<boolean> {
    await this.app.open('Home');
    this.app.problems.crashes.length = 0;
    this.running = [];
    const isOpen = await this.app.open(screen, params);
    if (this.hangs) await this.waitForTimeouts();
    return isOpen;
  }

  /** Makes the backend work again and taps all retry buttons. Resolves to whether everything has loaded. */
  async canRecover(): Promise<boolean> {
    const { faults } = this.backend.server.state;
    const savedFaults = faults.splice(0);
    let { retry } = await inspectScreen(this.app);
    for (let part = 0; retry && part < MAX_PARTS; part += 1) {
      // If the button has disappeared, the app has retried automatically.
      await this.app.tap(retry).catch(() => {});
      ({ retry } = await inspectScreen(this.app));
    }
    faults.push(...savedFaults);
    return !retry;
  }

  /**
   * Effects and requests that were still running after the time limit. Empty if the fault is `hang`, because these end
   * only after their timeout.
   */
  get unsettled(): string[] {
    return this.hangs ? [] : this.running;
  }

  private async waitForTimeouts() {
    for (let round = 0; round < MAX_RETRIES; round += 1) {
      await this.page.clock.fastForward(NO_RESPONSE_MS);
      await this.app.settled();
    }
  }
}
