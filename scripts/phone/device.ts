import type { FastifyInstance, InjectOptions, LightMyRequestResponse } from 'fastify';
import { createAlbumFunctions } from './album';
import type { Clock } from './Clock';
import type { Screen } from './Screen';

/**
 * A native function. It is typed as a method, so that each one can declare its own parameters. They have the right
 * types, because `findCallErrors` has checked the arguments.
 */
type NativeFunction = { call(...args: unknown[]): unknown }['call'];

export interface Device {
  clock: Clock;
  screen: Screen;
  /**
   * The simulated native functions, by `Module.function`. Methods of an object get the object as `this`. All other
   * native functions return nothing.
   */
  nativeFunctions: Record<string, NativeFunction>;
  onProblem: (problem: string) => void;
}

const APP_FOLDER = 'file:///data/user/0/com.yaocen.mall/files/';

/** Simulates a phone in Qingdao that grants every permission. */
const simpleFunctions: Record<string, NativeFunction> = {
  'ExpoApplication.nativeApplicationVersion': () => '5.3.0',
  'ExpoApplication.androidId': () => 'a1b2c3d4e5f60718',
  'ExpoCrypto.randomUUID': () => crypto.randomUUID(),
  'ExpoDevice.platformApiLevel': () => 34,
  'ExpoNetwork.getNetworkStateAsync': () => ({ type: 'WIFI', isConnected: true, isInternetReachable: true }),
  'ExpoFontLoader.getLoadedFonts': () => ['iconfont'],
  'FileSystem.documentDirectory': () => APP_FOLDER,
  'AppState.getCurrentAppState': (callback: (state: object) => void) => callback({ app_state: 'active' }),
  'AccessibilityInfo.isReduceMotionEnabled': (callback: (isOn: boolean) => void) => callback(false),
  'AccessibilityInfo.isTouchExplorationEnabled': (callback: (isOn: boolean) => void) => callback(false),
  'IntentAndroid.canOpenURL': () => true,
  'ImageLoader.getSize': () => [100, 100],
  'PermissionsAndroid.checkPermission': () => true,
  'RNGetLocation.getCurrentPosition': () => ({ latitude: 36.06, longitude: 120.38 }),
  'RNSVGSvgViewModule.toDataURL': (_view: number, _size: object, callback: (base64: string) => void) =>
    callback('iVBORw0KGgo='),
};
for (const call of [
  'ExpoMediaLibraryNext.requestPermissionsAsync',
  'ExponentImagePicker.requestCameraPermissionsAsync',
]) {
  simpleFunctions[call] = () => ({ granted: true, status: 'granted', canAskAgain: true });
}

type StorageCallback<Value> = (failure: { message: string } | null, value?: Value) => void;

/** The default size limit of AsyncStorage. */
const STORAGE_BYTES = 6 * 1024 * 1024;

const bytesOf = (texts: Iterable<string>) =>
  [...texts].reduce((sum, text) => sum + Buffer.byteLength(text), 0);

function createStorageFunctions(
  { stored, isStorageFull = false }: DeviceContent,
  clock: Clock,
): Record<string, NativeFunction> {
  const secrets = new Map<string, string>();
  /** AsyncStorage opens its database on a thread of its own, so the app can't catch an error there. */
  const requireDatabase =
    <Args extends unknown[]>(work: (...args: Args) => void) =>
    (...args: Args) => {
      if (!isStorageFull) return work(...args);
      clock.after(0, () => {
        throw new Error("AsyncStorage crashes the app, because it can't open its database");
      });
    };
  return {
    'Phone.canOpenStorage': () => !isStorageFull,
    'RNCAsyncStorage.multiGet': requireDatabase((keys: string[], callback: StorageCallback<unknown>) =>
      callback(
        null,
        keys.map((key) => [key, stored.get(key) ?? null]),
      ),
    ),
    'RNCAsyncStorage.multiSet': requireDatabase(
      (pairs: [string, string][], callback: StorageCallback<void>) => {
        const next = new Map([...stored, ...pairs]);
        if (bytesOf([...next].flat()) > STORAGE_BYTES)
          return callback({ message: 'database or disk is full (code 13)' });
        for (const [key, text] of pairs) stored.set(key, text);
        callback(null);
      },
    ),
    'RNCAsyncStorage.getAllKeys': requireDatabase((callback: StorageCallback<string[]>) =>
      callback(null, [...stored.keys()]),
    ),
    'RNCAsyncStorage.multiRemove': requireDatabase((keys: string[], callback: StorageCallback<void>) => {
      for (const key of keys) stored.delete(key);
      callback(null);
    }),
    'ExpoSecureStore.getValueWithKeyAsync': (key: string) => secrets.get(key) ?? null,
    'ExpoSecureStore.setValueWithKeyAsync': (text: string, key: string) => void secrets.set(key, text),
    'ExpoSecureStore.deleteValueWithKeyAsync': (key: string) => void secrets.delete(key),
  };
}

interface RequestOptions {
  method: string;
  headers: [string, string][];
  credentials: string;
}

/** A request that the backend has executed. */
export interface Call {
  method: string;
  path: string;
  body: string;
  status: number;
}
/** Simulates the connection. Resolves to whether the response arrives completely, or throws if it is lost. */
export type NetworkDelivery = (call: Call, clock: Clock) => Promise<'whole' | 'cut'>;

type NetworkResponse = LightMyRequestResponse & { url: string; text: string };

/**
 * Cuts a JSON response in half, because Android reports such a response as a success. Anything but an object or a list
 * is too short for that, so the request fails.
 */
function cutInHalf(text: string): string {
  if (!/^[[{]/.test(text)) throw new Error('Connection reset');
  return text.slice(0, text.length / 2);
}

/** Sends requests for the company's hosts to the local backend. All other hosts are unreachable. */
function createNetworkFunctions(
  { backend, cookie, network }: DeviceContent,
  clock: Clock,
): Record<string, NativeFunction> {
  let session = cookie;
  const responseObjects = new WeakMap<object, object>();
  const responseData = new WeakMap<object, NetworkResponse>();

  async function sendRequest(
    url: string,
    { method, headers, credentials }: RequestOptions,
    body: Uint8Array | null,
  ) {
    const { hostname, pathname, search } = new URL(url);
    if (!hostname.endsWith('.yaocen.example')) throw new Error(`Unable to resolve host "${hostname}"`);
    return backend.inject({
      method: method as InjectOptions['method'],
      url: `${hostname.startsWith('img.') ? '/img' : ''}${pathname}${search}`,
      headers: { ...Object.fromEntries(headers), ...(credentials !== 'omit' && { cookie: session }) },
      payload: body ? Buffer.from(body) : undefined,
    });
  }

  const read = (value: (response: NetworkResponse) => unknown) =>
    function (this: object) {
      const response = responseData.get(this);
      return response && value(response);
    };
  return {
    'CookieManager.clearAll': () => {
      session = '';
      return true;
    },
    'CookieManager.getCookies': () => {
      const [name, value] = session.split('=');
      return { [name]: { name, value } };
    },
    'CookieManager.setFromResponse': (_: string, cookie: string) => {
      [session] = cookie.split(';');
      return true;
    },
    'ExpoFetchModule.NativeRequest': function (this: object, response: object) {
      responseObjects.set(this, response);
    },
    'ExpoFetchModule.NativeRequest.start': async function (
      this: object,
      url: string,
      options: RequestOptions,
      body: Uint8Array | null,
    ) {
      const response = await clock.waitFor(sendRequest(url, options, body));
      const { pathname, search } = new URL(url);
      const arrived = await network?.(
        {
          method: options.method,
          path: pathname + search,
          body: body ? Buffer.from(body).toString() : '',
          status: response.statusCode,
        },
        clock,
      );
      const [given] = [response.headers['set-cookie'] ?? []].flat();
      if (given) [session] = given.split(';');
      const text = arrived === 'cut' ? cutInHalf(response.body) : response.body;
      responseData.set(responseObjects.get(this) ?? this, Object.assign(response, { url, text }));
    },
    'ExpoFetchModule.NativeResponse.url': read(({ url }) => url),
    'ExpoFetchModule.NativeResponse.status': read(({ statusCode }) => statusCode),
    'ExpoFetchModule.NativeResponse._rawHeaders': read(({ headers }) => Object.entries(headers)),
    'ExpoFetchModule.NativeResponse.text': read(({ text }) => text),
  };
}

/** Ends an animation after its duration, and reports its final value. */
const createAnimationFunctions = (clock: Clock): Record<string, NativeFunction> => ({
  'NativeAnimatedModule.startAnimatingNode': (
    _animation: number,
    _node: number,
    { iterations, frames = [], toValue }: { iterations?: number; frames?: number[]; toValue?: number },
    callback: (end: object) => void,
  ) => {
    if (iterations !== -1)
      clock.after(frames.length * 16, () => callback({ finished: true, value: toValue }));
  },
});

/** Functions that take time on a phone. */
const createSlowFunctions = (clock: Clock): Record<string, NativeFunction> => {
  const after = <Value>(ms: number, value: Value) =>
    new Promise<Value>((resolve) => clock.after(ms, () => resolve(value)));
  return {
    'Phone.getPlaceNames': () => after(5000, ['山东省', '青岛市', '市南区']),
    'FileSystem.downloadFileAsync': (_address: string, file: { uri: string }) => after(20_000, file.uri),
  };
};

export interface DeviceContent {
  backend: FastifyInstance;
  /** The session cookie. Empty for a guest. */
  cookie: string;
  /** The values in AsyncStorage. */
  stored: Map<string, string>;
  /** The disk is so full that AsyncStorage can't even create its database. */
  isStorageFull?: boolean;
  /** URIs of the images in the app's cache. */
  cachedImages: Set<string>;
  network?: NetworkDelivery;
}

export const createNativeFunctions = (content: DeviceContent, clock: Clock): Device['nativeFunctions'] => ({
  ...simpleFunctions,
  ...createSlowFunctions(clock),
  ...createStorageFunctions(content, clock),
  ...createAlbumFunctions(content.cachedImages),
  ...createNetworkFunctions(content, clock),
  ...createAnimationFunctions(clock),
});
