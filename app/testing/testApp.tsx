import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { App, startApp } from 'app/App';
import { dialogStack } from 'app/components/dialog/dialogStack';
import { Overlays } from 'app/components/overlay/Overlays';
import { Toast } from 'app/components/overlay/Toast';
import { topModal } from 'app/components/sheet/topModal';
import { PopupInfo } from 'app/core/globals';
import { setCurrentUser } from 'app/core/http/loginStatus';
import { NavigationContext } from 'app/core/navigation/NavigationContext';
import { pageRegistry } from 'app/core/navigation/pageRegistry';
import { clearStore, type StoreKey, setStore } from 'app/core/storage/deviceStore';
import { StoreProvider } from 'app/core/store/StoreProvider';
import { recordTouch } from 'app/core/tap';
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
  /** Values in the device's storage when the app starts. */
  stored?: Partial<Record<StoreKey, unknown>>;
}

/**
 * Renders the whole app, connected to a local backend of its own. Tests use the app like a user:
 *
 *   const { open, press, backend } = await openTestApp({ as: '13800000001' });   // a guest if `as` is omitted
 *   backend.addFault('POST /api/cart 500');                                      // see backend/parseFault.ts
 *   await open('OrderDetail', { orderId: 88 });
 *   await press('取消订单');
 *   await screen.findByText('已取消');
 *   expect(backend.requestsTo('PUT /api/order/cancel')).toHaveLength(1);         // with query, body and status
 *
 * To test a single component, pass `show: <CouponCard ... />`. It is rendered instead of the screens, and can use the
 * store, the navigation and dialogs. To simulate events of the phone, such as losing the connection, use
 * `simulateDevice`.
 *
 * Note: variables in the app's modules aren't reset between the tests of a file.
 */
export async function openTestApp({ as, show, stored }: TestAppOptions = {}) {
  // Let React render after every change, as on a phone, instead of only when a test waits for it.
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
  /** Waits until no effect is running, the transition is over, and the new screen has loaded its data and rendered. */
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
  // From here on, the test acts as a user who has touched the screen.
  recordTouch();

  // Buttons ignore a second press within a second, so `press` waits before it presses the same one again. This timer
  // starts after the button's own, so it also ends later, even on a busy machine.
  const buttonCooldowns = new Map<string, Promise<void>>();

  return {
    store,
    navigation,
    settled,
    /** Opens a screen as a tap would, and waits for its data. Resolves to whether the screen has opened. */
    open: (async (...target) => {
      // Load the screen's module first. On a slow machine this takes so long that requests would time out.
      pageRegistry[target[0]].load();
      const isOpen = await navigation.navigate(...target);
      await settled();
      return isOpen;
    }) as typeof navigation.navigate,
    /** Goes back from the top screen. */
    async back() {
      navigation.goBack();
      await settled();
    },
    /** Presses the element with this text or accessibility label, and waits until no effect is running. */
    async press(text: string) {
      await buttonCooldowns.get(text);
      Toast.hide();
      fireEvent.press(await waitFor(() => screen.queryByText(text) ?? screen.getByLabelText(text)));
      buttonCooldowns.set(text, wait(BUTTON_COOLDOWN_MS));
      await settled();
    },
    /** Moves the clock forward, in the app and in the local backend. */
    advanceTime,
    backend: {
      state: server.state,
      addFault: (line: string) => void server.state.faults.push(parseFault(line)),
      /** Holds back a response until the test releases it. See `backend/holdResponse.ts`. */
      holdResponse: (call: string, fault?: Partial<Fault>) => holdResponse(server.state, call, fault),
      /** All requests so far to an endpoint, such as 'GET /api/cart'. */
      requestsTo: (call: string) =>
        server.state.recordedRequests.filter(({ method, path }) => `${method} ${path}` === call),
    },
  };
}

const getRunning = ({ loading, router }: RootState) => [
  ...Object.entries(loading.effects).flatMap(([effect, runs]) => (runs ? [effect] : [])),
  ...(router.isMoving ? ['a transition'] : []),
];

/**
 * Shortens the output of failed assertions on elements, such as `expect(queryByText(...)).toBeNull()` in `waitFor`.
 * Printing everything that React knows about an element takes up to ten seconds, and `waitFor` does it at every
 * attempt.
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

/** How long toasts stay visible in tests: longer than any test takes. */
const MESSAGE_SECONDS = 1000;

/** Keeps toasts visible until the next toast or press, because a test on a busy machine may look for them too late. */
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

/** Resets the stored values and everything that is kept in variables, as if the app had just been installed. */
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
