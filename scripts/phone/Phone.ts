import type { RunningApp } from 'app/App';
import { isTabRoute } from 'app/core/navigation/state';
import type { ParamsOf, RouteName } from 'app/pages';
import { acceptedAgreements } from 'app/testing/acceptedAgreements';
import { createTestClient } from 'backend/createTestClient';
import type { ResponseVariant } from 'backend/responseVariants';
import { createBackend } from 'backend/server';
import { clockStart } from '../clockStart';
import { Clock } from './Clock';
import { createNativeFunctions, type Device, type DeviceContent, type NetworkDelivery } from './device';
import { createEngine } from './engine';
import { createExpo } from './expoModules';
import { Keyboard } from './Keyboard';
import { RenderCounter } from './RenderCounter';
import { createReactModules } from './reactModules';
import { Screen, type ScreenSize } from './Screen';
import { VideoPlayers } from './VideoPlayers';
import { type Fiber, findDifference, getComponentPath, isEnabled, type View } from './View';

type Backend = ReturnType<typeof createBackend>;
type Task = (...args: unknown[]) => void;
type Callable = Record<string, Task>;

const WARNING = 2;
const SETTLE_MS = 1000;
const FRAME_MS = 16;
const MINUTE_MS = 60_000;
const NUMBERS = /\d+/g;
const STACK_LINES = 8;

const VIDEO_VIEW = /^ViewManagerAdapter_ExpoVideo/;

const SIZE: ScreenSize = { width: 360, height: 780, scale: 3 };

export interface PhoneOptions {
  network?: NetworkDelivery;
  /** Makes the backend send other valid responses, for example `minimal` ones. By default it sends the usual ones. */
  responseVariant?: ResponseVariant;
  size?: ScreenSize;
  isStorageFull?: boolean;
}

/** Simulates an Android phone in Node. It runs the app's release bundle, and replaces React Native's native code. */
export class Phone {
  private readonly problems = new Set<string>();
  private readonly onProblem = (problem: string) => void this.problems.add(problem);
  private readonly onFailure = (failure: unknown) => {
    const text = String((failure as Error)?.stack ?? failure);
    this.onProblem(text.split('\n').slice(0, STACK_LINES).join('\n'));
  };

  readonly screen: Screen;
  private readonly keyboard: Keyboard;
  private readonly videoPlayers = new VideoPlayers();
  readonly renderCounter = new RenderCounter();
  /** JavaScript modules that native code can call. */
  private readonly callable = new Map<string, () => Callable>();
  private readonly engine: ReturnType<typeof createEngine>;
  /** Number of the newest window. */
  private window = 0;
  /** Whether the app has crashed, see `restart`. */
  hasCrashed = false;

  private constructor(
    readonly clock: Clock,
    private readonly content: DeviceContent & { backend: Backend },
    size: ScreenSize,
  ) {
    const { onProblem } = this;
    clock.onFailure = this.onFailure;
    const screen = new Screen(clock, onProblem, size);
    this.screen = screen;
    this.keyboard = new Keyboard(size, {
      emit: (field, event, payload = {}) =>
        screen.elements.isConnected(field) && screen.emit(field, event, payload, 1),
      announce: this.sendEvent,
      onProblem,
    });
    screen.onText = (field, event, text) => this.keyboard.replace(field, event, text);
    screen.onTouch = () => this.keyboard.endWord();
    screen.onFocus = (field, isFocused) => this.keyboard[isFocused ? 'focus' : 'blur'](field);
    const device = {
      clock,
      screen,
      onProblem,
      nativeFunctions: { ...createNativeFunctions(content, clock), ...this.videoPlayers.nativeFunctions },
    };
    this.engine = createEngine(this.globals(device));
    process.on('uncaughtException', this.onFailure);
    process.on('unhandledRejection', this.onFailure);
  }

  /** Starts the app for a user who has accepted all agreements. By default the user is a guest. */
  static async start(file: string, mobile?: string, options: PhoneOptions = {}): Promise<Phone> {
    const { network, responseVariant: variant, isStorageFull, size = SIZE } = options;
    const clock = new Clock(clockStart());
    const backend = createBackend({ machine: () => clock.now });
    const agreements = Object.entries(await acceptedAgreements(backend));
    const stored = new Map(agreements.map(([key, value]) => [key, JSON.stringify(value)]));
    const cookie = (await createTestClient(backend, mobile)).cookie();
    if (variant) backend.state.faults.push({ path: '*', variant });
    const content = { backend, stored, cookie, network, isStorageFull, cachedImages: new Set<string>() };
    return new Phone(clock, content, size).boot(file);
  }

  private async boot(file: string): Promise<Phone> {
    this.engine.run(file);
    this.openWindow();
    await this.settled();
    return this;
  }

  /**
   * Starts the app again, with the values that it has stored. If `fatal` is given, the app crashes as soon as the
   * screen shows this text.
   */
  restart(file: string, fatal?: string): Promise<Phone> {
    // Android moves the app to the background before the user can close it.
    if (!this.hasCrashed) this.sendEvent('appStateDidChange', { app_state: 'background' });
    this.stop();
    const { screen, clock, content } = this;
    const phone = new Phone(
      new Clock(clock.now),
      { ...content, stored: new Map(content.stored) },
      screen.size,
    );
    phone.screen.onDraw = () => {
      if (!fatal || phone.hasCrashed || !phone.screen.text().includes(fatal)) return;
      phone.hasCrashed = true;
      phone.content.stored = new Map(phone.content.stored);
    };
    return phone.boot(file);
  }

  private openWindow() {
    const { runApplication } = this.engine.names.RN$AppRegistry as Callable;
    this.window += 1;
    runApplication('trovMobile', { rootTag: this.window, initialProps: {}, fabric: true }, 1);
  }

  private endWindow = (window: number) => (this.engine.names.RN$stopSurface as Task)(window);

  /**
   * Recreates the window while the app keeps running, and checks that the screen then shows the same. Ignores numbers,
   * because they may be countdowns.
   */
  private async changeWindow(change: () => unknown) {
    const read = () => this.screen.text().replace(NUMBERS, '0');
    const text = read();
    await change();
    // Countdowns appear only after a second.
    await this.advanceTime(2 * SETTLE_MS);
    if (read() === text) return;
    const [before, after] = findDifference(text, read());
    this.onProblem(`Shows "${before}", but "${after}" after Android has recreated the window`);
  }

  /**
   * Simulates a new font size or language in the phone's settings. Android then creates a new window before it destroys
   * the old one.
   */
  changeFont = () =>
    this.changeWindow(() => {
      const previous = this.window;
      this.openWindow();
      this.clock.after(FRAME_MS, () => this.endWindow(previous));
    });

  /**
   * Simulates that Android destroys the window while the app is in the background, and creates a new one when the user
   * returns.
   */
  returnLate = () =>
    this.changeWindow(async () => {
      this.endWindow(this.window);
      await this.advanceTime(MINUTE_MS);
      this.openWindow();
    });

  /** The global variables that React Native sets before it runs the bundle. */
  private globals(device: Device): Record<string, unknown> {
    const { clock, screen, onProblem } = device;
    const after = (run: Task, ms = 0, ...args: unknown[]) => clock.after(ms, () => run(...args));
    return {
      console: undefined,
      TextEncoder,
      HermesInternal: { hasPromise: () => true, enablePromiseRejectionTracker() {} },
      nativePerformanceNow: () => clock.now,
      nativeLoggingHook: (text: string, level: number) => level >= WARNING && onProblem(text),
      setTimeout: after,
      setInterval: (run: Task, ms = 0, ...args: unknown[]) => clock.after(ms, () => run(...args), ms),
      clearTimeout: clock.cancel,
      clearInterval: clock.cancel,
      requestAnimationFrame: (run: Task) => clock.after(16, () => run(clock.now)),
      cancelAnimationFrame: clock.cancel,
      nativeFabricUIManager: screen.renderer,
      nativeModuleProxy: createReactModules(device),
      expo: createExpo(device),
      __REACT_DEVTOOLS_GLOBAL_HOOK__: this.renderCounter.hook,
      RN$Bridgeless: true,
      RN$registerCallableModule: (name: string, load: () => Callable) => this.callable.set(name, load),
      RN$LegacyInterop_UIManager_getConstants: () => ({}),
      RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({}),
      RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({}),
      RN$handleException: (failure: Error) => {
        // `nativeLoggingHook` has already reported this error.
        if (failure.name !== 'console.error') this.onFailure(failure);
        return true;
      },
    };
  }

  /** Returns the problems since the last call: errors of the app, and calls and props that native code would reject. */
  takeProblems(): string[] {
    const problems = [...this.problems];
    this.problems.clear();
    return problems;
  }

  /** Indexes of the bundle's modules that have been evaluated so far. */
  get executedFiles() {
    return [...(this.engine.names.executedFiles as number[])];
  }

  /** The store and the navigation of the running app, taken from the props of its root component. */
  get app(): RunningApp {
    const view = this.screen.visible().at(-1);
    for (let fiber: Fiber | null = view?.identity.handle ?? null; fiber; fiber = fiber.return) {
      const { store, navigation } = fiber.memoizedProps ?? {};
      if (store && navigation) return { store, navigation } as RunningApp;
    }
    throw new Error('The app shows nothing');
  }

  /** Waits for a second, as a user would after a tap. Then checks that nothing keeps running on covered screens. */
  async settled() {
    await this.clock.pass(SETTLE_MS);
    for (const { identity } of this.screen.getHiddenActiveViews())
      this.onProblem(
        `${identity.name} keeps running while another screen covers it, in ${getComponentPath(identity.handle)}`,
      );
    if (
      this.videoPlayers.isPlaying &&
      !this.screen.visible().some(({ identity }) => VIDEO_VIEW.test(identity.name))
    )
      this.onProblem('A video keeps playing while another screen covers it');
  }

  /** Opens a screen as a tap would. Resolves to whether it has opened. */
  async open(route: string, params: object = {}): Promise<boolean> {
    const isOpen = this.app.navigation.navigate(route as 'Item', params as ParamsOf<'Item'>);
    await this.settled();
    return isOpen;
  }

  /** Opens a screen and closes all others except for the tabs, because a growing stack would slow down later checks. */
  async openAsOnlyScreen(route: RouteName, params: object = {}): Promise<boolean> {
    if (isTabRoute(route)) return this.open(route, params);
    const key = `alone-${this.clock.now}`;
    const isOpen = this.app.navigation.dispatch({
      type: 'Navigation/RESET',
      routes: [
        { key: 'home', routeName: 'HomeNavigator', params: {} },
        { key, routeName: route as 'Item', params },
      ],
    });
    await this.settled();
    return isOpen;
  }

  async tap(view: View) {
    this.screen.touch(view);
    await this.settled();
  }

  /** Taps the first enabled button whose text starts with this label. */
  async press(label: string) {
    const button = this.screen.buttons().find((one) => one.label.startsWith(label) && isEnabled(one.view));
    if (!button) throw new Error(`There is no button "${label}". The screen shows: ${this.screen.text()}`);
    await this.tap(button.view);
  }

  /** Types a text and leaves the keyboard open and the field focused. */
  type = (field: View, text: string) => this.keyboard.type(field, text);

  /** Adds a digit to the text of every field, while the keyboard is still composing the word. */
  async typeIntoAllFields() {
    for (const field of this.screen.fields()) this.type(field, `${field.props.text ?? ''}1`);
    await this.settled();
  }

  /** Types into the field whose label or placeholder contains this text. */
  async fill(label: string, text: string) {
    const field = this.screen
      .fields()
      .find(({ props }) => `${props.accessibilityLabel} ${props.placeholder}`.includes(label));
    if (!field) throw new Error(`There is no field "${label}". The screen shows: ${this.screen.text()}`);
    this.type(field, text);
    await this.settled();
  }

  /** Sends one of React Native's own events to the app. */
  private sendEvent = (event: string, ...data: unknown[]) =>
    this.callable
      .get('RCTDeviceEventEmitter')?.()
      .emit(event, ...data);

  /** Presses the back key. If the keyboard is open, this only hides it, and the app isn't notified. */
  pressBack = () => {
    if (!this.keyboard.hide()) this.sendEvent('hardwareBackPress');
  };

  async back() {
    this.pressBack();
    await this.settled();
  }

  advanceTime = (ms: number) => this.clock.pass(ms);

  /** Simulates that the phone sleeps for this time, and that the user then returns to the app. */
  sleep(ms: number) {
    this.sendEvent('appStateDidChange', { app_state: 'background' });
    this.clock.sleep(ms);
    this.sendEvent('appStateDidChange', { app_state: 'active' });
  }

  /** The data of the local backend. */
  get backendState() {
    return this.content.backend.state;
  }

  /** Returns a value that the app has stored on the phone. */
  getStored = (key: string) => this.content.stored.get(key);

  /** URIs of the images that are still in the app's cache. */
  get cachedImages() {
    return [...this.content.cachedImages];
  }

  /** Removes listeners and closes the backend, otherwise the process wouldn't end. */
  async end() {
    this.stop();
    await this.content.backend.close();
  }

  private stop() {
    process.off('uncaughtException', this.onFailure);
    process.off('unhandledRejection', this.onFailure);
    this.clock.stop();
  }
}
