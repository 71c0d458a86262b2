import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { App, startApp } from 'app/App';
import { dialogStack } from 'app/components/dialog/dialogStack';
import { Overlays } from 'app/components/overlay/Overlays';
import { Toast } from 'app/components/overlay/Toast';
import { topModal } from 'app/components/sheet/topModal';
import { setCurrentUser } from 'app/core/http/loginStatus';
import { NavigationContext } from 'app/core/navigation/NavigationContext';
import { pageRegistry } from 'app/core/navigation/pageRegistry';
import { clearStore, type StoreKey, setStore } from 'app/core/storage/deviceStore';
import { StoreProvider } from 'app/core/store/StoreProvider';
import { recordTouch } from 'app/core/tap';
import { PopupInfo } from 'app/core/valueHolders';
import { wait } from 'app/core/wait';
import type { RootState } from 'app/models';
import { advanceTime } from 'backend/advanceTime';
import { createTestClient } from 'backend/createTestClient';
import { holdResponse } from 'backend/holdResponse';
import { parseFault } from 'backend/parseFault';
import { createBackend } from 'backend/server';
import type { Fault } from 'backend/testControls';
import type { ReactElement } from 'react';
import type { ReactTestInstance } from 'react-test-renderer';
import { acceptedAgreements } from './acceptedAgreements';
import { createBackendFetch } from './createBackendFetch';

interface TestAppOptions {
  as?: string;
  show?: ReactElement;
  /** What the device has kept from an earlier run. */
  stored?: Partial<Record<StoreKey, unknown>>;
}

/**
 * The whole app in a test, with a mall of its own, so that a test speaks like a user:
 *
 *   const { open, press, mall } = await openTestApp({ as: '13800000001' });   // without `as` a guest
 *   mall.addFault('POST /api/cart 500');                                      // see backend/parseFault.ts
 *   await open('OrderDetail', { orderId: 88 });
 *   await press('取消订单');
 *   await screen.findByText('已取消');
 *   expect(mall.asked('PUT /api/order/cancel')).toHaveLength(1);              // with query, body and status
 *
 * `show: <CouponCard ... />` draws a component in place of the screens, with everything around it that it may use.
 * What the phone itself tells, as that somebody comes back to the app, a test says by `simulateDevice`.
 * What an app file keeps in a variable of its own lives as long as the test file.
 */
export async function openTestApp({ as, show, stored }: TestAppOptions = {}) {
  // The app draws whenever something changes, as on a phone, and not only where a test waits for it.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  await resetDevice();
  const server = createBackend();
  for (const [key, value] of Object.entries({ ...(await acceptedAgreements(server)), ...stored })) {
    await setStore(key as StoreKey, value);
  }
  globalThis.fetch = createBackendFetch(server, as && (await createTestClient(server, as)).cookie());
  server.state.recordedRequests.length = 0;

  const running = startApp();
  const { store, navigation } = running;
  /** No effect runs, the screen stands, what has changed is drawn, and what a new screen asks for is there. */
  const settled = async () => {
    for (let idlePolls = 0; idlePolls < IDLE_POLLS; ) {
      await waitFor(() => expect(getRunning(store.getState())).toEqual([]));
      await wait(POLL_MS);
      idlePolls = getRunning(store.getState()).length ? 0 : idlePolls + 1;
    }
    await act(async () => {});
  };
  render(
    show ? (
      <StoreProvider store={store}>
        <NavigationContext.Provider value={navigation}>
          {show}
          <Overlays />
        </NavigationContext.Provider>
      </StoreProvider>
    ) : (
      <App {...running} />
    ),
  );
  shortenErrorOutput(screen.root);
  await settled();
  // Somebody is there: from here on a test speaks for them.
  recordTouch();

  // The app drops what a person can't do: two taps on one control at the same moment.
  // A timer that began after the app's own also ends after it, however busy the machine is.
  const buttonCooldowns = new Map<string, Promise<void>>();

  return {
    store,
    navigation,
    settled,
    /** Opens a screen as a tap does and waits for its first data; answers whether it stands. */
    open: (async (...target) => {
      // On a new machine that takes a while, in which no request is to grow old.
      pageRegistry[target[0]].load();
      const isOpen = await navigation.navigate(...target);
      await settled();
      return isOpen;
    }) as typeof navigation.navigate,
    /** Goes back from the screen on top. */
    async back() {
      navigation.goBack();
      await settled();
    },
    /** Presses the text or label and waits until no effect runs. */
    async press(text: string) {
      await buttonCooldowns.get(text);
      Toast.hide();
      fireEvent.press(await waitFor(() => screen.queryByText(text) ?? screen.getByLabelText(text)));
      buttonCooldowns.set(text, wait(BUTTON_COOLDOWN_MS));
      await settled();
    },
    /** Moves the clock forward at once, for the local backend too. */
    advanceTime,
    backend: {
      state: server.state,
      addFault: (line: string) => void server.state.faults.push(parseFault(line)),
      /** See `holdResponse`. */
      holdResponse: (call: string, fault?: Partial<Fault>) => holdResponse(server.state, call, fault),
      /** The calls of 'GET /api/cart' so far. */
      requestsTo: (call: string) =>
        server.state.recordedRequests.filter(({ method, path }) => `${method} ${path}` === call),
    },
  };
}

const getRunning = ({ loading, router }: RootState) => [
  ...Object.entries(loading.effects).flatMap(([effect, runs]) => (runs ? [effect] : [])),
  ...(router.isMoving ? ['a change of screen'] : []),
];

/**
 * A look that finds what should be gone tells its name. All that React knows of it is printed in a second, and in ten of
 * them on a busy machine: again at each look, while the app stands still.
 */
function shortenErrorOutput(element: object) {
  const toJSON = function (this: ReactTestInstance) {
    return `<${this.type}>${this.children.filter((child) => typeof child === 'string').join('')}`;
  };
  Object.assign(Object.getPrototypeOf(element), { toJSON });
}

const POLL_MS = 10;
const IDLE_POLLS = 3;
const BUTTON_COOLDOWN_MS = 1020;
const { now: getTestTime } = Date;

/** Longer than any test. */
const MESSAGE_SECONDS = 1000;

/** Messages stay for as long as a test looks for them, or until the next one or the next tap: a busy machine looks late. */
function keepToastsVisible() {
  for (const kind of ['info', 'success', 'fail', 'offline'] as const) {
    const show = Toast[kind];
    Toast[kind] = (content, seconds = 0, onClose) => {
      show(content, MESSAGE_SECONDS);
      if (onClose) setTimeout(onClose, seconds * 1000);
    };
  }
}
keepToastsVisible();

/** As after a new installation. */
async function resetDevice() {
  Date.now = getTestTime;
  setCurrentUser();
  for (const key of await AsyncStorage.getAllKeys()) await clearStore(key as StoreKey);
  for (const { id } of dialogStack.get()) dialogStack.remove(id);
  topModal.showWithContent(null);
  topModal.hide();
  Toast.hide();
  PopupInfo.set();
}
