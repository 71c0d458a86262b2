import type { FastifyInstance, InjectOptions, LightMyRequestResponse } from 'fastify';
import { createAlbumFunctions } from './album';
import type { Clock } from './Clock';
import type { Screen } from './Screen';

/** A method's type, so that each function can declare its own parameters. Its arguments have been checked by then. */
type NativeFunction = { call(...args: unknown[]): unknown }['call'];

export interface Device {
  clock: Clock;
  screen: Screen;
  /**
   * The simulated native functions, by `Module.function`. Methods of an object get the object as `this`. All other
   * native functions return nothing.
   */
  nativeFunctions: Record<string, NativeFunction>;
  onFault: (fault: string) => void;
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
  'AppState.getCurrentAppState': (response: (state: object) => void) => response({ app_state: 'active' }),
  'AccessibilityInfo.isReduceMotionEnabled': (response: (isOn: boolean) => void) => response(false),
  'AccessibilityInfo.isTouchExplorationEnabled': (response: (isOn: boolean) => void) => response(false),
  'IntentAndroid.canOpenURL': () => true,
  'ImageLoader.getSize': () => [100, 100],
  'PermissionsAndroid.checkPermission': () => true,
  'RNGetLocation.getCurrentPosition': () => ({ latitude: 36.06, longitude: 120.38 }),
  'RNSVGSvgViewModule.toDataURL': (_view: number, _size: object, response: (base64: string) => void) =>
    response('iVBORw0KGgo='),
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
  const opened =
    <Args extends unknown[]>(work: (...args: Args) => void) =>
    (...args: Args) => {
      if (!isStorageFull) return work(...args);
      clock.after(0, () => {
        throw new Error("AsyncStorage crashes the app, because it can't open its database");
      });
    };
  return {
    'Phone.canOpenStorage': () => !isStorageFull,
    'RNCAsyncStorage.multiGet': opened((keys: string[], response: StorageCallback<unknown>) =>
      response(
        null,
        keys.map((key) => [key, stored.get(key) ?? null]),
      ),
    ),
    'RNCAsyncStorage.multiSet': opened((pairs: [string, string][], response: StorageCallback<void>) => {
      const next = new Map([...stored, ...pairs]);
      if (bytesOf([...next].flat()) > STORAGE_BYTES)
        return response({ message: 'database or disk is full (code 13)' });
      for (const [key, text] of pairs) stored.set(key, text);
      response(null);
    }),
    'RNCAsyncStorage.getAllKeys': opened((response: StorageCallback<string[]>) =>
      response(null, [...stored.keys()]),
    ),
    'RNCAsyncStorage.multiRemove': opened((keys: string[], response: StorageCallback<void>) => {
      for (const key of keys) stored.delete(key);
      response(null);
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

type NetworkAnswer = LightMyRequestResponse & { url: string; text: string };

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
  { mall, cookie, network }: DeviceContent,
  clock: Clock,
): Record<string, NativeFunction> {
  let session = cookie;
  const responses = new WeakMap<object, object>();
  const answered = new WeakMap<object, NetworkAnswer>();

  async function ask(url: string, { method, headers, credentials }: RequestOptions, body: Uint8Array | null) {
    const { hostname, pathname, search } = new URL(url);
    if (!hostname.endsWith('.yaocen.example')) throw new Error(`Unable to resolve host "${hostname}"`);
    return mall.inject({
      method: method as InjectOptions['method'],
      url: `${hostname.startsWith('img.') ? '/img' : ''}${pathname}${search}`,
      headers: { ...Object.fromEntries(headers), ...(credentials !== 'omit' && { cookie: session }) },
      payload: body ? Buffer.from(body) : undefined,
    });
  }

  const read = (value: (response: NetworkAnswer) => unknown) =>
    function (this: object) {
      const response = answered.get(this);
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
      responses.set(this, response);
    },
    'ExpoFetchModule.NativeRequest.start': async function (
      this: object,
      url: string,
      options: RequestOptions,
      body: Uint8Array | null,
    ) {
      const response = await clock.waitFor(ask(url, options, body));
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
      answered.set(responses.get(this) ?? this, Object.assign(response, { url, text }));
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
    response: (end: object) => void,
  ) => {
    if (iterations !== -1)
      clock.after(frames.length * 16, () => response({ finished: true, value: toValue }));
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
  mall: FastifyInstance;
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
