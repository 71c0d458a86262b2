import type { Browser, Page } from '@playwright/test';
import { faultOf } from 'backend/faultOf';
import { AppPage } from '../browser/AppPage';
import { type Mall, openMall } from '../browser/openMall';
import { acceptAgreements, logIn } from '../browser/visitor';
import { whatIsSeen } from './whatIsSeen';

const LOOKS = 100;
/** Time for what the app does next, where no answer will come. */
const LOOKS_IN_VAIN = 5;
/** Longer than the app waits for an answer. */
const NO_ANSWER_MS = 31_000;
/** What asks again, or asks for more, after the first answer that didn't come. */
const ROUNDS = 4;
/** So many parts of a screen may load by themselves. */
const PARTS = 4;

export interface Visitor {
  /** A mobile number or 'guest'. */
  as: string;
  /** What every call answers, as in `faultOf`. */
  fault: string;
}

/** The app in somebody's hands, with a mall of its own that fails. */
export class FaultyPhone {
  private running: string[] = [];
  private readonly hangs: boolean;
  readonly app: AppPage;

  private constructor(
    readonly page: Page,
    private readonly mall: Mall,
    fault: string,
    readonly close: () => Promise<void>,
  ) {
    this.hangs = fault === 'hang';
    this.app = new AppPage(page, {
      looks: this.hangs ? LOOKS_IN_VAIN : LOOKS,
      onUnsettled: (running) => {
        this.running = running;
      },
    });
  }

  static async start(browser: Browser, { as, fault }: Visitor) {
    const mall = await openMall();
    const viewport = { width: 390, height: 844 };
    const context = await browser.newContext({ viewport, locale: 'zh-CN', hasTouch: true });
    if (as !== 'guest') await logIn(context, mall, as);
    await acceptAgreements(context, mall);
    mall.server.state.faults.push(
      // Whoever is logged in stays so, or the screens behind the login couldn't be tried.
      { path: '/api/user/hasLogin' },
      { path: '/api/user' },
      { ...faultOf(`GET * ${fault}`), method: undefined },
    );
    const page = await context.newPage();
    await page.clock.install();
    const phone = new FaultyPhone(page, mall, fault, async () => {
      await context.close();
      await mall.close();
    });
    await phone.app.start(mall.address);
    return phone;
  }

  /** Opens a screen above the first tab; answers whether it stands. */
  async open(screen: string, params?: object): Promise<boolean> {
    await this.app.open('Home');
    this.app.problems.crashes.length = 0;
    this.running = [];
    const stands = await this.app.open(screen, params);
    if (this.hangs) await this.waitInVain();
    return stands;
  }

  /** Taps what loads again, with a mall that is well; answers whether everything came. */
  async recovers(): Promise<boolean> {
    const { faults } = this.mall.server.state;
    const kept = faults.splice(0);
    let { retry } = await whatIsSeen(this.app);
    for (let part = 0; retry && part < PARTS; part += 1) {
      // What is gone before the finger is there has come by itself.
      await this.app.tap(retry).catch(() => {});
      ({ retry } = await whatIsSeen(this.app));
    }
    faults.push(...kept);
    return !retry;
  }

  /** What still ran when the patience was over. Calls that never end are given up one after the other. */
  get unsettled(): string[] {
    return this.hangs ? [] : this.running;
  }

  private async waitInVain() {
    for (let round = 0; round < ROUNDS; round += 1) {
      await this.page.clock.fastForward(NO_ANSWER_MS);
      await this.app.settled();
    }
  }
}
