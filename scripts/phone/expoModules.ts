import type { Device } from './device';
import { type ExpoClass, expoModules, getExpoView } from './expoDefinitions';
import { findCallErrors } from './nativeCode';

type Listener = (...args: unknown[]) => void;

class EventEmitter {
  // Declared only as a type. A class field would overwrite the listeners if the app's class extends an existing object.
  declare listeners?: Map<string, Set<Listener>>;

  private of(event: string): Set<Listener> {
    this.listeners ??= new Map();
    const known = this.listeners.get(event) ?? new Set();
    this.listeners.set(event, known);
    return known;
  }
  addListener(event: string, listener: Listener) {
    this.of(event).add(listener);
    return { remove: () => this.removeListener(event, listener) };
  }
  removeListener = (event: string, listener: Listener) => void this.of(event).delete(listener);
  removeAllListeners = (event: string) => this.of(event).clear();
  listenerCount = (event: string) => this.of(event).size;
  emit(event: string, ...args: unknown[]) {
    for (const listener of this.of(event)) listener(...args);
  }
}
class NativeModule extends EventEmitter {}
export class SharedObject extends EventEmitter {
  declare isReleased?: boolean;
  release() {
    this.isReleased = true;
  }
}
class SharedRef extends SharedObject {}

/** The thread that all Expo modules share, including the one for requests. Slow work on it delays everything else. */
class ModuleThread {
  private last: Promise<unknown> = Promise.resolve();

  /** If `isAside` is true, the work continues on another thread, and the next call can start immediately. */
  run(work: () => unknown, isAside: boolean): Promise<unknown> {
    const begun = this.last.then(() => ({ result: work() }));
    const ended = begun.then(({ result }) => result);
    this.last = (isAside ? begun : ended).catch(() => {});
    return ended;
  }
}

/** Simulates the global `expo` object. Calls that native code would reject are reported as problems. */
export function createExpo({ nativeFunctions, onProblem }: Device) {
  const thread = new ModuleThread();
  const check = (call: string, params: string[], args: unknown[]) => {
    const taken = params.filter((type) => type !== 'Promise');
    findCallErrors(call, taken, args).forEach(onProblem);
  };

  /**
   * Adds the members of a native class or module to the target. The first parameter of an object's function is the
   * object itself.
   */
  const define = (target: object, owner: string, { members }: ExpoClass, isObject: boolean) => {
    for (const [name, { kind, params, isAsync }] of members) {
      const call = `${owner}.${name}`;
      const isStatic = kind.startsWith('Static');
      const key = isStatic ? target.constructor : target;
      if (/^(Property|Constant)/.test(kind)) {
        Object.defineProperty(key, name, {
          get() {
            return nativeFunctions[call]?.call(this);
          },
          set() {},
        });
        continue;
      }
      const run = function (this: unknown, ...args: unknown[]) {
        check(call, isObject && !isStatic ? params.slice(1) : params, args);
        return nativeFunctions[call]?.apply(this, args);
      };
      const runAsync = function (this: unknown, ...args: unknown[]) {
        // A download with a progress callback gets an ID, and runs on a thread of its own.
        const isWatched = name === 'downloadFileAsync' && typeof args.at(-1) === 'string';
        return thread.run(() => run.apply(this, args), isAsync || isWatched);
      };
      Object.defineProperty(key, name, { value: kind.includes('Async') ? runAsync : run });
    }
  };

  const createClass = (call: string, definition: ExpoClass) => {
    const Own = class extends SharedRef {
      constructor(...args: unknown[]) {
        super();
        check(`new ${call}`, definition.constructorParams, args);
        nativeFunctions[call]?.apply(this, args);
      }
    };
    define(Own.prototype, call, definition, true);
    return Own;
  };

  const createModule = (name: string) => {
    const definition = expoModules.get(name);
    if (!definition) return undefined;
    const module = new NativeModule();
    define(module, name, definition, false);
    const classes = [...definition.classes].map(([own, its]) => [own, createClass(`${name}.${own}`, its)]);
    return Object.assign(module, Object.fromEntries(classes));
  };

  const modules: Record<string, unknown> = {};
  return {
    EventEmitter,
    NativeModule,
    SharedObject,
    SharedRef,
    modules: new Proxy(modules, {
      get(_, name: string) {
        if (!(name in modules)) modules[name] = createModule(name);
        return modules[name];
      },
    }),
    getViewConfig(module: string, name?: string) {
      const view = getExpoView(module, name);
      if (!view) onProblem(`The native module ${module} has no view ${name ?? ''}`);
      return {
        validAttributes: Object.fromEntries([...(view?.props.keys() ?? [])].map((prop) => [prop, true])),
        directEventTypes: Object.fromEntries(
          (view?.events ?? []).map((event) => [event.replace(/^on/, 'top'), { registrationName: event }]),
        ),
      };
    },
  };
}
