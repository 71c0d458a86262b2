import type { Frame, JSHandle, Locator, Page, Request } from '@playwright/test';
import type { RouteName } from 'app/pages';
import { advanceTime } from 'backend/advanceTime';
import { allowNamedFunctions } from './browserSetup';
import { type Problems, watchProblems } from './watchProblems';

/** Only for what never comes: on a busy machine a page may take its time. */
const TIMEOUT_MS = 60_000;
const POLL_MS = 30;
/** Five seconds, and more where a busy machine slows the looks and the app alike. */
const MAX_POLLS = 160;
/** Where an app that doesn't settle is a fault, it has as long as everything else. */
const MAX_POLLS_BEFORE_ERROR = TIMEOUT_MS / POLL_MS;
/** So many looks in a row find nothing: long enough for what a quiet app starts next, on a busy machine too. */
const IDLE_POLLS = 5;
/** A sheet has slid in by then. */
const SLIDE_POLLS = 15;
const DRAG_STEPS = 10;
/** A button takes its next tap a second after the last. */
const BUTTON_COOLDOWN_MS = 1000;

type Point = [x: number, y: number];

interface AppPageOptions {
  /** After so many looks the app should have settled. */
  maxPolls?: number;
  /** Gets what still runs then, in place of an error. */
  onUnsettled?: (running: string[]) => void;
}

const throwUnsettled = (running: string[]) => {
  throw new Error(`The app doesn't settle: ${running.join(', ')}`);
};
const throwInvisible = (text: string): never => {
  throw new Error(`"${text}" has no place on the screen`);
};
declare global {
  interface Window {
    /** The short messages that were shown since the last tap. */
    messages: string[];
  }
}

/** Runs in the page: names what still runs. */
function getRunning(): string[] {
  const { loading, router } = window.app.getState();
  const running = Object.entries(loading.effects).flatMap(([effect, runs]) => (runs ? [effect] : []));
  if (document.fonts.status === 'loading') running.push('fonts');
  if (router.isMoving) running.push('a change of screen');
  if (document.querySelector('[data-testid="second-tap-shield"]')) running.push('a sheet or dialog');
  return running;
}

/** Runs in the page: a message that ends by itself may be gone before a test looks for it. */
function recordMessages() {
  window.messages = [];
  new MutationObserver(() => {
    for (const { textContent } of Array.from(document.querySelectorAll('[aria-live]'))) {
      if (textContent && !window.messages.includes(textContent)) window.messages.push(textContent);
    }
  }).observe(document, { childList: true, subtree: true, characterData: true });
}

/** The app in a browser page, used as a person would. */
export class AppPage {
  private readonly running = new Set<Request>();
  private lastTap = { text: '', at: 0 };
  readonly problems: Problems;

  /** Where the app runs: the page, or the phone's frame in a wide window. */
  frame: Frame;

  constructor(
    readonly page: Page,
    private readonly options: AppPageOptions = {},
  ) {
    this.frame = page.mainFrame();
    page.setDefaultTimeout(TIMEOUT_MS);
    page.on('request', (request) => {
      if (request.resourceType() !== 'media') this.running.add(request);
    });
    page.on('requestfinished', (request) => this.running.delete(request));
    page.on('requestfailed', (request) => this.running.delete(request));
    this.problems = watchProblems(page);
  }

  async start(address: string) {
    await allowNamedFunctions(this.page);
    await this.page.addInitScript(recordMessages);
    await this.page.goto(address, { waitUntil: 'commit' });
    await this.started();
    await this.settled();
  }

  async reload() {
    await this.page.reload({ waitUntil: 'commit' });
    await this.started();
    await this.settled();
  }

  private async started() {
    await this.page.waitForFunction(() => window.app ?? document.querySelector('iframe'));
    // The screens have frames too.
    const isFramed = await this.page.evaluate(() => !window.app);
    const frame = isFramed && (await (await this.page.$('iframe'))?.contentFrame());
    if (frame) this.frame = frame;
    await this.frame.waitForFunction(() => window.app?.getState().loading.effects['user/isLogin'] === false);
  }

  /** Opens a screen as a tap does; answers whether it stands: a guest may get the login in its place. */
  async open(route: string, params: object = {}): Promise<boolean> {
    const isOpen = await this.frame.evaluate(
      ([name, given]) => window.app.open(name as RouteName, given as never),
      [route, params] as const,
    );
    await this.settled();
    return isOpen;
  }

  /** Waits until a person could go on: no effect runs, the screen stands, pictures and fonts are there. */
  async settled() {
    const {
      onUnsettled = throwUnsettled,
      maxPolls = onUnsettled === throwUnsettled ? MAX_POLLS_BEFORE_ERROR : MAX_POLLS,
    } = this.options;
    for (let poll = 1, idlePolls = 0; ; poll += 1) {
      const requests = [...this.running].map((request) => request.url());
      const running = [...(await this.frame.evaluate(getRunning)), ...requests];
      idlePolls = running.length ? 0 : idlePolls + 1;
      if (idlePolls === IDLE_POLLS) return;
      if (running.length && poll >= maxPolls) return onUnsettled(running);
      await this.page.waitForTimeout(POLL_MS);
    }
  }

  /** The open screens, the first tab or another first. */
  routes(): Promise<string[]> {
    return this.frame.evaluate(() =>
      window.app
        .getState()
        .router.routes.map(({ routeName, routes, index }) => routes?.[index ?? 0].routeName ?? routeName),
    );
  }

  /** What scrolls up and down in the middle of the screen; without such a thing the whole page. */
  list(): Promise<JSHandle<Element>> {
    return this.frame.evaluateHandle(() => {
      let element = document.elementFromPoint(window.innerWidth / 2, window.innerHeight / 2);
      const scrolls = ({ scrollHeight, clientHeight }: Element) => scrollHeight > clientHeight;
      while (element && !(scrolls(element) && /auto|scroll/.test(getComputedStyle(element).overflowY))) {
        element = element.parentElement;
      }
      return element ?? document.documentElement;
    });
  }

  /** Scrolls down as far as the list goes, further pages included, so many heights of the screen at a time. */
  async scrollToEnd(heights = 1) {
    const list = await this.list();
    const hasMore = () =>
      list.evaluate((element, times) => {
        const before = element.scrollTop;
        element.scrollBy(0, element.clientHeight * times);
        return element.scrollTop > before;
      }, heights);
    while (await hasMore()) await this.settled();
  }

  /** Forgets the short messages that came before. */
  private forgetMessages() {
    return this.frame.evaluate(() => {
      window.messages = [];
    });
  }

  /** Taps the text, label or placeholder; of several the first that nothing covers. */
  async tap(text: string) {
    await this.waitAsAPerson(text);
    // Only now: what has come up meanwhile may cover the one that lay open before.
    const found = await this.find(text);
    await this.forgetMessages();
    await found.click();
    this.lastTap = { text, at: Date.now() };
    await this.settled();
  }

  /** The app drops a second tap on one button at the same moment. */
  private async waitAsAPerson(text: string) {
    const rest = text === this.lastTap.text ? this.lastTap.at + BUTTON_COOLDOWN_MS - Date.now() : 0;
    if (rest > 0) await this.page.waitForTimeout(rest);
  }

  async type(label: string, text: string) {
    await (await this.find(label, 'input, textarea')).fill(text);
    await this.settled();
  }

  /** Waits for the text to be seen. A short message that has come and gone since the last tap counts. */
  async waitForText(text: string) {
    // A page that is being loaded, or another one's, has none.
    const messages = await this.frame.evaluate(() => window.messages ?? []).catch((): string[] => []);
    if (messages.some((message) => message.includes(text))) return;
    await this.frame.getByText(text).filter({ visible: true }).first().waitFor();
  }

  /** Moves a finger from the middle of a text by so much; `meanwhile` looks at the screen before it lets go. */
  async drag(text: string, by: Point, meanwhile?: () => Promise<void>) {
    const { x, y, width, height } = (await (await this.find(text)).boundingBox()) ?? throwInvisible(text);
    await this.moveFingers([{ from: [x + width / 2, y + height / 2], by }], meanwhile);
    await this.settled();
  }

  /** Several fingers at once; `meanwhile` looks at the screen before they let go. */
  async moveFingers(moves: { from: Point; by: Point }[], meanwhile = async () => {}) {
    const touch = await this.page.context().newCDPSession(this.page);
    const getTouchPoints = (share: number) =>
      moves.map(({ from: [x, y], by: [byX, byY] }, id) => ({ id, x: x + byX * share, y: y + byY * share }));
    const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', share?: number) =>
      touch.send('Input.dispatchTouchEvent', {
        type,
        touchPoints: share === undefined ? [] : getTouchPoints(share),
      });
    await send('touchStart', 0);
    for (let step = 1; step <= DRAG_STEPS; step += 1) await send('touchMove', step / DRAG_STEPS);
    await meanwhile();
    await send('touchEnd');
  }

  /** Time passes at once, at the mall and on the phone, as while it sleeps: then somebody comes back to the app. */
  async advanceTime(milliseconds: number) {
    const clock = new URL('/_mall/clock', this.page.url()).href;
    await this.page.request.post(clock, { data: { pass: milliseconds }, failOnStatusCode: true });
    const comeBack = () => void document.dispatchEvent(new Event('visibilitychange'));
    await Promise.all(
      this.page.frames().map(async (frame) => {
        await frame.evaluate(advanceTime, milliseconds);
        await frame.evaluate(comeBack);
      }),
    );
  }

  /** The phone's back key. */
  async back() {
    await this.pressBack();
    await this.settled();
  }

  /** The back key while something is still on its way. */
  async pressBack() {
    await this.frame.evaluate(
      () =>
        new Promise((resolve) => {
          window.addEventListener('popstate', resolve, { once: true });
          window.history.back();
        }),
    );
  }

  private async find(text: string, selector = '*'): Promise<Locator> {
    const { frame } = this;
    const found = (exact: boolean) =>
      frame
        .getByText(text, { exact })
        .or(frame.getByLabel(text, { exact }))
        .or(frame.getByPlaceholder(text, { exact }))
        .and(frame.locator(selector))
        .filter({ visible: true });
    await found(false)
      .first()
      .waitFor()
      .catch(() => {
        throw new Error(`"${text}" isn't on the screen`);
      });
    const matches = (await found(true).count()) ? found(true) : found(false);
    const findUncovered = () =>
      matches.evaluateAll((elements) =>
        elements.findIndex((element) => {
          const { x, y, width, height } = element.getBoundingClientRect();
          const hit = document.elementFromPoint(x + width / 2, y + height / 2);
          return hit !== null && (element.contains(hit) || hit.contains(element));
        }),
      );
    let uncovered = await findUncovered();
    for (let poll = 1; uncovered < 0 && poll < SLIDE_POLLS; poll += 1) {
      await this.page.waitForTimeout(POLL_MS);
      uncovered = await findUncovered();
    }
    return matches.nth(Math.max(uncovered, 0));
  }
}
