import type { RouteName } from 'app/pages';
import { expireSessionCookies } from 'backend/session';
import { allScreens } from '../crawl/screens';
import { exampleParams } from '../exampleParams';
import { Phone } from '../phone/Phone';
import { getComponentPath } from '../phone/View';
import { BadNetwork } from './BadNetwork';
import { findDuplicateWrites } from './findDuplicateWrites';
import { findLedgerErrors } from './findLedgerErrors';
import { findReachable, type Reachable } from './findReachable';
import { logInOnPhone } from './logInOnPhone';
import { pickInput } from './pickInput';
import { createRandom, type Random } from './random';

const MINUTE = 60_000;
const LONGEST_PAUSE_MS = 4000;
/** How long to wait before checking that everything has loaded. Longer than the timeout of the app's requests. */
const IDLE_MS = 65_000;
const STEPS_BETWEEN_CHECKS = 15;
const MAX_STEPS_SHOWN = 12;

/** Screens where a bug could cost money or lose data. The monkey opens them more often. */
const importantScreens = allScreens.filter((name) =>
  /Order|Cashier|Cart|Item$|Pay|Evaluation|Withdraw|Wallet|Bank|Coupon|Refund|SaleService|Address|Exchange|Integral|Donation|Invoice|PreSale/.test(
    name,
  ),
);
const CONSEQUENCES =
  /提交|确定|确认|支付|兑换|提现|领取|申请|保存|购买|结算|评价|完成|发送|同意|登录|下一步|^去/;
/** Errors that the app logs for rejected requests and lost responses. */
const EXPECTED_ERRORS =
  /^'?(GET|POST|PUT|DELETE) http|RequestError|Connection reset|Timed out after|Network request failed|[Ff]ailed to load/;
/** Components that load forever on the simulated phone, because it renders no images or web pages. */
const ENDLESS_SCREENS = /GestureDetector|Poster|ActivePlayer|PaymentPage|WebView/;

interface MonkeyOptions {
  script: string;
  mobile?: string;
  seed: number;
  hasGoodNetwork: boolean;
  log: (line: string) => void;
}

/** Taps, types and goes back at random, on a slow and unreliable connection. The same seed repeats the same run. */
export class Monkey {
  private readonly steps: string[] = [];
  private readonly reported = new Set<string>();

  private constructor(
    private readonly phone: Phone,
    private readonly network: BadNetwork,
    private readonly random: Random,
    private readonly options: MonkeyOptions,
  ) {}

  static async start(options: MonkeyOptions): Promise<Monkey> {
    const network = new BadNetwork(createRandom(options.seed + 99));
    const phone = await Phone.start(options.script, options.mobile, { network: network.deliver });
    phone.takeProblems();
    phone.backendState.isCartCountedByLine = options.seed % 2 === 0;
    return new Monkey(phone, network, createRandom(options.seed * 7919), options);
  }

  /** Resolves to the number of problems found. */
  async play(steps: number): Promise<number> {
    const previous = new Set(findLedgerErrors(this.phone.backendState));
    this.network.isBad = !this.options.hasGoodNetwork;
    for (let step = 1; step <= steps; step += 1) {
      await this.act();
      await this.phone.advanceTime(this.random.next() * this.random.next() * LONGEST_PAUSE_MS);
      this.collectProblems();
      if (step % STEPS_BETWEEN_CHECKS === 0) await this.rest();
      if (this.getScreens().at(-1)?.startsWith('Login') && this.random.chance(0.3)) await this.logIn();
    }
    await this.rest();
    for (const line of findLedgerErrors(this.phone.backendState)) if (!previous.has(line)) this.report(line);
    for (const line of findDuplicateWrites(this.network.writes)) this.report(line);
    await this.phone.end();
    return this.reported.size;
  }

  private note(line: string) {
    this.steps.push(line);
    this.options.log(line);
  }

  private report(problem: string) {
    const kind = problem.replace(/\d+/g, '#');
    if (this.reported.has(kind)) return;
    this.reported.add(kind);
    console.log(`✗ ${problem}\n    ${this.steps.slice(-MAX_STEPS_SHOWN).join('\n    ')}`);
  }

  private collectProblems() {
    for (const problem of this.phone.takeProblems()) if (!EXPECTED_ERRORS.test(problem)) this.report(problem);
  }

  private getScreens = (): string[] =>
    this.phone.app.store
      .getState()
      .router.routes.map(({ routeName, routes, index = 0 }) => routes?.[index].routeName ?? routeName);

  private reachable = () => findReachable(this.phone);

  /** With a good connection and enough time, every screen must show something and finish what it has started. */
  private async rest() {
    this.network.isBad = false;
    await this.phone.advanceTime(IDLE_MS);
    this.collectProblems();
    const { loading, router } = this.phone.app.store.getState();
    const running = Object.entries(loading.effects).flatMap(([effect, runs]) => (runs ? [effect] : []));
    const shown = this.phone.screen.visible();
    const spinner = shown
      .filter(({ identity }) => /Progress|ActivityIndicator/.test(identity.name))
      .map(({ identity }) => getComponentPath(identity.handle))
      .find((around) => !ENDLESS_SCREENS.test(around));
    const where = this.getScreens().join(' > ');
    if (running.length) this.report(`${running.join(', ')} never ends on ${where}`);
    if (router.isMoving) this.report(`the transition never ends: ${where}`);
    if (spinner) this.report(`${spinner} shows a loading indicator forever on ${where}`);
    if (!shown.some(({ identity }) => /RawText|Image/.test(identity.name)))
      this.report(`nothing is shown: ${where}`);
    if (!this.reachable().length) this.report(`nothing can be tapped: ${where}`);
    this.network.isBad = !this.options.hasGoodNetwork;
  }

  private async act() {
    const { random, phone } = this;
    const dice = random.next();
    if (dice < 0.06) return this.open();
    if (dice < 0.13) {
      this.note('back');
      return phone.pressBack();
    }
    if (dice < 0.138 && !this.options.hasGoodNetwork) {
      this.note('the session expires');
      return phone.backendState.sessions.clear();
    }
    if (dice < 0.142) {
      this.note('forty minutes pass');
      return phone.advanceTime(40 * MINUTE);
    }
    if (dice < 0.146) {
      this.note('the phone sleeps for an hour');
      expireSessionCookies(phone.backendState);
      return phone.sleep(60 * MINUTE);
    }
    const targets = this.reachable();
    const fields = targets.filter(({ isField }) => isField);
    const buttons = targets.filter(({ isField }) => !isField);
    if (fields.length && (!buttons.length || random.chance(0.35))) return this.type(random.pick(fields));
    if (!buttons.length) return this.open();
    const importantButtons = buttons.filter(({ label }) => CONSEQUENCES.test(label));
    return this.press(
      random.pick(importantButtons.length && random.chance(0.5) ? importantButtons : buttons),
    );
  }

  private open() {
    const route: RouteName = this.random.pick(this.random.chance(0.7) ? importantScreens : allScreens);
    this.note(`opens ${route}`);
    this.phone.app.navigation.navigate(route as 'Item', (exampleParams[route] ?? {}) as { itemId: number });
  }

  private type({ view, label }: Reachable) {
    const text = pickInput(this.random, label);
    this.note(`types "${text.slice(0, 20)}" into "${label}"`);
    this.phone.type(view, text);
  }

  private async press({ view, label }: Reachable) {
    const times = this.random.chance(0.25) ? 2 + this.random.below(2) : 1;
    const pause = this.random.pick([30, 120, 350, 900, 1300]);
    this.note(`taps "${label}"${times > 1 ? ` ${times} times, each after ${pause} ms` : ''}`);
    this.phone.screen.touch(view);
    for (let time = 1; time < times; time += 1) {
      await this.phone.advanceTime(pause);
      // The first tap may have changed the screen, so look for the button again.
      const still = this.reachable().find((one) => one.view.identity === view.identity);
      if (still) this.phone.screen.touch(still.view);
    }
  }

  private async logIn() {
    const { mobile = '13800000008' } = this.options;
    this.note('logs in');
    this.network.isBad = false;
    await logInOnPhone(this.phone, mobile);
    this.network.isBad = !this.options.hasGoodNetwork;
  }
}
