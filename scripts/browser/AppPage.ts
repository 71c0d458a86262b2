import type { Frame, JSHandle, Locator, Page, Request } from '@playwright/test';
import type { RouteName } from 'app/pages';
import { advanceTime } from 'backend/advanceTime';
import { allowNamedFunctions } from './browserSetup';
import { type Problems, watchProblems } from './watchProblems';

/** How long to wait for the page. The limit is high, because a busy machine is slow, and only matters if a page hangs. */
const TIMEOUT_MS = 60_000;
const POLL_MS = 30;
/**
 * Maximum number of checks whether the app is idle, before `onUnsettled` is called. They take about five seconds, or
 * more on a busy machine.
 */
const MAX_POLLS = 160;
/** Maximum number of checks if there is no `onUnsettled`. It is higher, because `settled` then throws an error. */
const MAX_POLLS_BEFORE_ERROR = TIMEOUT_MS / POLL_MS;
/** The app is idle after this many checks in a row without activity. In between, it may start the next request. */
const IDLE_POLLS = 5;
/** Maximum number of checks until a sheet has finished sliding in. */
const SLIDE_POLLS = 15;
const DRAG_STEPS = 10;
/** Buttons ignore a second tap within this time. */
const BUTTON_COOLDOWN_MS = 1000;

type Point = [x: number, y: number];

interface AppPageOptions {
  /** Maximum number of checks whether the app is idle. */
  maxPolls?: number;
  /**
   * Called with the effects and requests that are still running when `settled` gives up. By default it throws an error.
   */
  onUnsettled?: (running: string[]) => void;
}

const throwUnsettled = (running: string[]) => {
  throw new Error(`Timed out. Still running: ${running.join(', ')}`);
};
const throwInvisible = (text: string): never => {
  throw new Error(`"${text}" isn't visible`);
};
declare global {
  interface Window {
    /** The toasts since the last tap. */
    messages: string[];
  }
}

/** Runs in the page. Returns the names of everything that is still in progress. */
function getRunning(): string[] {
  const { loading, router } = window.app.getState();
  const running = Object.entries(loading.effects).flatMap(([effect, runs]) => (runs ? [effect] : []));
  if (document.fonts.status === 'loading') running.push('fonts');
  if (router.isMoving) running.push('a transition');
  if (document.querySelector('[data-testid="second-tap-shield"]'))
    running.push('the animation of a sheet or dialog');
  return running;
}

/** Runs in the page. Records toasts, because they may disappear before a test looks for them. */
function recordMessages() {
  window.messages = [];
  new MutationObserver(() => {
    for (const { textContent } of Array.from(document.querySelectorAll('[aria-live]'))) {
      if (textContent && !window.messages.includes(textContent)) window.messages.push(textContent);
    }
  }).observe(document, { childList: true, subtree: true, characterData: true });
}

/** Controls the app in a browser page, in the way a user would. */
export class AppPage {
  private readonly running = new Set<Request>();
  private lastTap = { text: '', at: 0 };
  readonly problems: Problems;

  /** The frame in which the app runs: the page itself, or in a wide window the phone-sized iframe. */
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

  async start(url: string) {
    await allowNamedFunctions(this.page);
    await this.page.addInitScript(recordMessages);
    await this.page.goto(url, { waitUntil: 'commit' });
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
    // An iframe may also belong to a screen, so check where `window.app` is.
    const isFramed = await this.page.evaluate(() => !window.app);
    const frame = isFramed && (await (await this.page.$('iframe'))?.contentFrame());
    if (frame) this.frame = frame;
    await this.frame.waitForFunction(() => window.app?.getState().loading.effects['user/isLogin'] === false);
  }

  /**
   * Opens a screen as a tap would. Resolves to whether it has opened, because a guest may get the login form instead.
   */
  async open(route: string, params: object = {}): Promise<boolean> {
    const isOpen = await this.frame.evaluate(
      ([name, given]) => window.app.open(name as RouteName, given as never),
      [route, params] as const,
    );
    await this.settled();
    return isOpen;
  }

  /** Waits until the app is idle: no effects or requests are running, transitions are over, and fonts are loaded. */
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

  /** The route names of the open screens. The first one is the active tab. */
  routes(): Promise<string[]> {
    return this.frame.evaluate(() =>
      window.app
        .getState()
        .router.routes.map(({ routeName, routes, index }) => routes?.[index ?? 0].routeName ?? routeName),
    );
  }

  /** The scrollable element in the middle of the screen. If there is none, the whole page. */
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

  /**
   * Scrolls to the end of the list and loads all its pages. `heights` is how many screen heights to scroll at a time.
   */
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

  /** Clears the recorded toasts. */
  private forgetMessages() {
    return this.frame.evaluate(() => {
      window.messages = [];
    });
  }

  /**
   * Taps the element with this text, label or placeholder. If there are several, taps the first one that isn't covered.
   */
  async tap(text: string) {
    await this.waitForCooldown(text);
    // Look for the element only after the wait, because something may have covered it in the meantime.
    const found = await this.find(text);
    await this.forgetMessages();
    await found.click();
    this.lastTap = { text, at: Date.now() };
    await this.settled();
  }

  /** Waits if the same button was tapped less than a second ago, because it would ignore the tap. */
  private async waitForCooldown(text: string) {
    const rest = text === this.lastTap.text ? this.lastTap.at + BUTTON_COOLDOWN_MS - Date.now() : 0;
    if (rest > 0) await this.page.waitForTimeout(rest);
  }

  async type(label: string, text: string) {
    await (await this.find(label, 'input, textarea')).fill(text);
    await this.settled();
  }

  /** Waits until the text is visible. Toasts since the last tap also count, even if they have disappeared. */
  async waitForText(text: string) {
    // There are no messages while a page is loading, or on pages outside the app.
    const messages = await this.frame.evaluate(() => window.messages ?? []).catch((): string[] => []);
    if (messages.some((message) => message.includes(text))) return;
    await this.frame.getByText(text).filter({ visible: true }).first().waitFor();
  }

  /** Drags the element with this text. `meanwhile` is called before the finger is lifted. */
  async drag(text: string, by: Point, meanwhile?: () => Promise<void>) {
    const { x, y, width, height } = (await (await this.find(text)).boundingBox()) ?? throwInvisible(text);
    await this.moveFingers([{ from: [x + width / 2, y + height / 2], by }], meanwhile);
    await this.settled();
  }

  /** Moves one or more fingers at the same time. `meanwhile` is called before they are lifted. */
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

  /** Moves the clock forward, in the app and in the local backend. Then simulates that the user returns to the app. */
  async advanceTime(milliseconds: number) {
    const clock = new URL('/_backend/clock', this.page.url()).href;
    await this.page.request.post(clock, { data: { pass: milliseconds }, failOnStatusCode: true });
    const comeBack = () => void document.dispatchEvent(new Event('visibilitychange'));
    await Promise.all(
      this.page.frames().map(async (frame) => {
        await frame.evaluate(advanceTime, milliseconds);
        await frame.evaluate(comeBack);
      }),
    );
  }

  /** Presses the back key and waits until the app is idle. */
  async back() {
    await this.pressBack();
    await this.settled();
  }

  /** Presses the back key without waiting until the app is idle. */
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
