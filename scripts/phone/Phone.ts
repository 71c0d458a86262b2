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
import { describeDifference, type Fiber, getComponentPath, isEnabled, type View } from './View';

type Mall = ReturnType<typeof createBackend>;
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
  /** How the mall answers. */
  responseForm?: ResponseVariant;
  size?: ScreenSize;
  isStorageFull?: boolean;
}

/** A phone without a screen: it runs the app's real script and plays React Native's native side. */
export class Phone {
  private readonly faults = new Set<string>();
  private readonly onFault = (fault: string) => void this.faults.add(fault);
  private readonly onFailure = (failure: unknown) => {
    const text = String((failure as Error)?.stack ?? failure);
    this.onFault(text.split('\n').slice(0, STACK_LINES).join('\n'));
  };

  readonly screen: Screen;
  private readonly keyboard: Keyboard;
  private readonly videoPlayers = new VideoPlayers();
  readonly renderCounter = new RenderCounter();
  /** What the script offers to native code. */
  private readonly callable = new Map<string, () => Callable>();
  private readonly engine: ReturnType<typeof createEngine>;
  /** The newest one. */
  private window = 0;
  /** The app has drawn what ends it. */
  hasEnded = false;

  private constructor(
    readonly clock: Clock,
    private readonly content: DeviceContent & { mall: Mall },
    size: ScreenSize,
  ) {
    const { onFault } = this;
    clock.onFailure = this.onFailure;
    const screen = new Screen(clock, onFault, size);
    this.screen = screen;
    this.keyboard = new Keyboard(size, {
      emit: (field, event, payload = {}) =>
        screen.elements.isConnected(field) && screen.emit(field, event, payload, 1),
      announce: this.tell,
      onFault,
    });
    screen.onText = (field, event, text) => this.keyboard.replace(field, event, text);
    screen.onTouch = () => this.keyboard.endWord();
    screen.onFocus = (field, isFocused) => this.keyboard[isFocused ? 'focus' : 'blur'](field);
    const device = {
      clock,
      screen,
      onFault,
      answers: { ...createNativeFunctions(content, clock), ...this.videoPlayers.answers },
    };
    this.engine = createEngine(this.globals(device));
    process.on('uncaughtException', this.onFailure);
    process.on('unhandledRejection', this.onFailure);
  }

  /** Starts the app for somebody who has agreed to everything and is logged in, if a mobile is given. */
  static async start(file: string, mobile?: string, surroundings: PhoneOptions = {}): Promise<Phone> {
    const { network, responseForm: form, isStorageFull, size = SIZE } = surroundings;
    const clock = new Clock(clockStart());
    const mall = createBackend({ machine: () => clock.now });
    const agreements = Object.entries(await acceptedAgreements(mall));
    const stored = new Map(agreements.map(([key, value]) => [key, JSON.stringify(value)]));
    const cookie = (await createTestClient(mall, mobile)).cookie();
    if (form) mall.state.faults.push({ path: '*', variant: form });
    const content = { mall, stored, cookie, network, isStorageFull, cachedImages: new Set<string>() };
    return new Phone(clock, content, size).boot(file);
  }

  private async boot(file: string): Promise<Phone> {
    this.engine.run(file);
    this.openWindow();
    await this.settled();
    return this;
  }

  /**
   * Somebody starts the app again, which ends as soon as it has drawn the fatal text, as it does at a value that native
   * code can't read.
   */
  restart(file: string, fatal?: string): Promise<Phone> {
    // Android puts the app aside before anybody can swipe it away.
    if (!this.hasEnded) this.tell('appStateDidChange', { app_state: 'background' });
    this.letGo();
    const { screen, clock, content } = this;
    const phone = new Phone(
      new Clock(clock.now),
      { ...content, stored: new Map(content.stored) },
      screen.size,
    );
    phone.screen.onDraw = () => {
      if (!fatal || phone.hasEnded || !phone.screen.text().includes(fatal)) return;
      phone.hasEnded = true;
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

  /** The script runs on while Android changes the window. What people read there stays, but for what counts. */
  private async changeWindow(change: () => unknown) {
    const read = () => this.screen.text().replace(NUMBERS, '0');
    const text = read();
    await change();
    // What counts the seconds shows after the first one.
    await this.advanceTime(2 * SETTLE_MS);
    if (read() !== text) this.onFault(`${describeDifference(text, read())} in a new window`);
  }

  /** Another size of the phone's font, or another language: there is a new window before the old one ends. */
  changeFont = () =>
    this.changeWindow(() => {
      const previous = this.window;
      this.openWindow();
      this.clock.after(FRAME_MS, () => this.endWindow(previous));
    });

  /** Android ends the window of an app that nobody looks at. */
  returnLate = () =>
    this.changeWindow(async () => {
      this.endWindow(this.window);
      await this.advanceTime(MINUTE_MS);
      this.openWindow();
    });

  /** What React Native's C++ puts in place before the script runs. */
  private globals(device: Device): Record<string, unknown> {
    const { clock, screen, onFault } = device;
    const after = (run: Task, ms = 0, ...args: unknown[]) => clock.after(ms, () => run(...args));
    return {
      console: undefined,
      TextEncoder,
      HermesInternal: { hasPromise: () => true, enablePromiseRejectionTracker() {} },
      nativePerformanceNow: () => clock.now,
      nativeLoggingHook: (text: string, level: number) => level >= WARNING && onFault(text),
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
        // What the app writes to the console has been noted already.
        if (failure.name !== 'console.error') this.onFailure(failure);
        return true;
      },
    };
  }

  /** What a phone wouldn't take, and what the app reported as failed, since the last time. */
  takeFaults(): string[] {
    const faults = [...this.faults];
    this.faults.clear();
    return faults;
  }

  /** Which of the script's files have run so far, by their places in it. */
  get filesRun() {
    return [...(this.engine.names.filesRun as number[])];
  }

  /** The app itself, as its root component got it. */
  get app(): RunningApp {
    const view = this.screen.visible().at(-1);
    for (let fiber: Fiber | null = view?.identity.handle ?? null; fiber; fiber = fiber.return) {
      const { store, navigation } = fiber.memoizedProps ?? {};
      if (store && navigation) return { store, navigation } as RunningApp;
    }
    throw new Error('The app has drawn nothing');
  }

  /** Lets the time pass that a person needs to look at what came of a tap. What is out of sight by then must rest. */
  async settled() {
    await this.clock.pass(SETTLE_MS);
    for (const { identity } of this.screen.getHiddenActiveViews())
      this.onFault(
        `${identity.name} is at work under another screen, in ${getComponentPath(identity.handle)}`,
      );
    if (
      this.videoPlayers.isPlaying &&
      !this.screen.visible().some(({ identity }) => VIDEO_VIEW.test(identity.name))
    )
      this.onFault('A film plays on under another screen');
  }

  /** Opens a screen as a tap does; answers whether it stands. */
  async open(route: string, params: object = {}): Promise<boolean> {
    const isOpen = this.app.navigation.navigate(route as 'Item', params as ParamsOf<'Item'>);
    await this.settled();
    return isOpen;
  }

  /** Opens a screen in place of those over the tabs: a high stack of screens would make the later ones slow. */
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

  /** Taps what begins with this text. */
  async press(label: string) {
    const button = this.screen.buttons().find((one) => one.label.startsWith(label) && isEnabled(one.view));
    if (!button) throw new Error(`There is no "${label}" on ${this.screen.text()}`);
    await this.tap(button.view);
  }

  /** The keyboard stays up, and the field keeps its focus. */
  type = (field: View, text: string) => this.keyboard.type(field, text);

  /** Types a digit more into each field, as into one where a word is still being composed. */
  async typeIntoAllFields() {
    for (const field of this.screen.fields()) this.type(field, `${field.props.text ?? ''}1`);
    await this.settled();
  }

  /** Types into the field whose label or placeholder has these words. */
  async fill(label: string, text: string) {
    const field = this.screen
      .fields()
      .find(({ props }) => `${props.accessibilityLabel} ${props.placeholder}`.includes(label));
    if (!field) throw new Error(`There is no field "${label}" on ${this.screen.text()}`);
    this.type(field, text);
    await this.settled();
  }

  /** React Native's own events. */
  private tell = (event: string, ...data: unknown[]) =>
    this.callable
      .get('RCTDeviceEventEmitter')?.()
      .emit(event, ...data);

  /** The first press hides the keyboard: the app hears nothing of it. */
  pressBack = () => {
    if (!this.keyboard.hide()) this.tell('hardwareBackPress');
  };

  async back() {
    this.pressBack();
    await this.settled();
  }

  advanceTime = (ms: number) => this.clock.pass(ms);

  /** The phone lies in a pocket. */
  sleep(ms: number) {
    this.tell('appStateDidChange', { app_state: 'background' });
    this.clock.sleep(ms);
    this.tell('appStateDidChange', { app_state: 'active' });
  }

  /** The mall's own books. */
  get backendState() {
    return this.content.mall.state;
  }

  /** What the phone has kept under a key. */
  getStored = (key: string) => this.content.stored.get(key);

  /** The pictures that the app has left in its cache. */
  get copies() {
    return [...this.content.cachedImages];
  }

  /** Lets go of the phone, which the process would keep otherwise. */
  async end() {
    this.letGo();
    await this.content.mall.close();
  }

  private letGo() {
    process.off('uncaughtException', this.onFailure);
    process.off('unhandledRejection', this.onFailure);
    this.clock.stop();
  }
}
