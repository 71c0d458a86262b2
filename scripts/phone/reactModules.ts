import { existsSync, readFileSync } from 'node:fs';
import type { Device } from './device';
import { findCallErrors, nativeSources, parseParamTypes } from './nativeCode';
import { INSETS, type ScreenSize } from './Screen';

type Native = Record<string, unknown>;

const SPECS = 'node_modules/react-native/src/private/specs_DEPRECATED/modules';

/** A function's parameter types and return type, as in the native source. */
export interface NativeSignature {
  params: string[];
  returns: string;
}

/** All native modules of React Native and its packages, by their name in JavaScript. */
const reactModules = new Map<string, Map<string, NativeSignature>>();

function getModuleName(spec: string, source: string): string {
  const own = source.match(/\bNAME\b[^=\n]*= "(\w+)"/)?.[1];
  const file = `${SPECS}/Native${spec}.js`;
  if (own || !existsSync(file)) return own ?? spec;
  return readFileSync(file, 'utf8').match(/\.get(?:Enforcing)?<\w+>\(\s*'(\w+)'/)?.[1] ?? spec;
}

const KOTLIN_FUNCTION = /override fun (?<name>\w+)\((?<params>[^)]*)\)(?:\s*:\s*(?<returns>[\w?]+))?/g;
const JAVA_FUNCTION = /public (?<returns>[\w<>]+) (?<name>\w+)\((?<params>[^)]*)\)/g;

for (const source of nativeSources) {
  const [, spec] = source.match(/(?::|\bextends)\s+Native(\w+)Spec\b/) ?? [];
  if (!spec) continue;
  const functions = new Map<string, NativeSignature>();
  for (const { groups } of source.matchAll(/\bfun \w/.test(source) ? KOTLIN_FUNCTION : JAVA_FUNCTION)) {
    const { name = '', params, returns = 'void' } = groups ?? {};
    functions.set(name, { params: parseParamTypes(params), returns });
  }
  reactModules.set(getModuleName(spec, source), functions);
}

const DENSITY = 160;

/** The constants of native modules. All others have none. */
function createConstants({ width, height, scale }: ScreenSize): Record<string, object> {
  const window = { width, height, scale, fontScale: 1 };
  const pixels = {
    ...window,
    width: Math.round(width * scale),
    height: Math.round(height * scale),
    densityDpi: scale * DENSITY,
  };
  return {
    PlatformConstants: { Version: 34, Release: '14', reactNativeVersion: { major: 0, minor: 0, patch: 0 } },
    DeviceInfo: {
      Dimensions: { window, screen: window, windowPhysicalPixels: pixels, screenPhysicalPixels: pixels },
    },
    SourceCode: { scriptURL: 'assets://index.android.bundle' },
    StatusBarManager: { HEIGHT: INSETS.top },
    I18nManager: { isRTL: false, localeIdentifier: 'zh_CN' },
    AppState: { initialAppState: 'active' },
    RNCSafeAreaContext: { initialWindowMetrics: { insets: INSETS, frame: { x: 0, y: 0, width, height } } },
    ToastAndroid: { SHORT: 0, LONG: 1 },
  };
}

/** Modules that React Native implements in C++, so they have no Kotlin or Java source. */
const cxxModules = ({ clock, screen }: Device): Record<string, Native> => ({
  NativeReactNativeFeatureFlagsCxx: Object.fromEntries(
    ['enableBridgelessArchitecture', 'enableFabricRenderer', 'useTurboModules'].map((flag) => [
      flag,
      () => true,
    ]),
  ),
  NativeMicrotasksCxx: { queueMicrotask },
  NativePerformanceCxx: { now: () => clock.now, timeOrigin: () => 0 },
  NativeDOMCxx: screen.elements,
  NativeIdleCallbacksCxx: {
    requestIdleCallback: (run: (deadline: object) => void) =>
      clock.after(1, () => run({ didTimeout: false, timeRemaining: () => 10 })),
    cancelIdleCallback: clock.cancel,
  },
});

/** Simulates React Native's native modules. Calls that native code would reject are reported as problems. */
export function createReactModules(device: Device): Native {
  const modules: Native = cxxModules(device);
  const constants = createConstants(device.screen.size);

  const createModule = (name: string) => {
    const functions = reactModules.get(name);
    if (!functions) return null;
    const module: Native = { getConstants: () => constants[name] ?? {} };
    for (const [method, { params, returns }] of functions) {
      const isAsync = /^Promise/.test(params.at(-1) ?? '');
      const taken = isAsync ? params.slice(0, -1) : params;
      module[method] = (...args: unknown[]) => {
        const call = `${name}.${method}`;
        findCallErrors(call, taken, args).forEach(device.onProblem);
        const response = device.nativeFunctions[call]?.(...args);
        if (isAsync) return Promise.resolve(response ?? null);
        return response ?? (/^boolean$/i.test(returns) ? false : null);
      };
    }
    return module;
  };

  return new Proxy(modules, {
    get(_, name: string) {
      if (!(name in modules)) modules[name] = createModule(name);
      return modules[name];
    },
  });
}
