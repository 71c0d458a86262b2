import type { ReactNode } from 'react';
import type { Navigation } from './navigation';

/** The props of every screen. A screen declares its params in its own file and exports them as `Params`. */
export interface ScreenProps<Params extends object = Record<never, never>> {
  navigation: Navigation;
  params: Params;
  routeKey: string;
}

export type ScreenComponent<Params extends object> = (props: ScreenProps<Params>) => ReactNode;

/** The values that a link can give to a param: any string, a list of strings, or one of the given strings. */
export type LinkParamType = 'text' | 'list' | readonly string[];

/**
 * Shown by the compiler if a link can't set the param, for example because it is a number. `Id` accepts strings too.
 */
type NotLinkable = readonly ["Links can only set strings, which this param doesn't accept"];

type LinkParamTypeFor<Value> =
  | (string extends Value
      ? 'text'
      : [Value & string] extends [never]
        ? NotLinkable
        : readonly (Value & string)[])
  | (string[] extends Value ? 'list' : never);

interface RouteOptions {
  /** Path of the screen's URL, case-insensitive. Default: the route's name. */
  path?: string;
  /**
   * Only logged-in users can open the screen. If a visit to the web edition starts here, the user must also be an
   * employee (`'employee'`) or have access to reports (`'reports'`).
   */
  needsLogin?: true | 'employee' | 'reports';
  /**
   * The screen is part of the login, such as a registration form. It keeps its state when the account changes, whereas
   * other screens are remounted.
   */
  isLogin?: true;
  /**
   * Web only. Once the screen is closed, the browser's back button can't return to it, so that users don't order or pay
   * twice. `'ending'`: once this screen opens, it can't return to the previous one either, if that has this option too.
   */
  replaceInHistory?: true | 'ending';
  /** The screen extends behind the status bar and handles the safe area itself. */
  fullBleed?: true;
}

interface PageOptions<Params extends object> extends RouteOptions {
  /** Params that the screen can't work without. If one is missing, `PageNotFound` is shown. */
  requiredParams?: readonly (keyof Params & string)[];
  /** Params that links may set, and that the web edition shows in the URL. Functions and objects aren't allowed. */
  deepLinkParams?:
    | { [Name in keyof Params]?: LinkParamTypeFor<Params[Name]> }
    | (string extends keyof Params ? 'any' : never);
  /** Params that aren't stored in the browser's history, so they are missing after a reload. */
  memoryOnlyParams?: readonly (keyof Params & string)[];
}

interface ScreenFile<Params extends object> {
  default: ScreenComponent<Params>;
}

export interface Page<Params extends object = Record<never, never>> {
  /** Returns the screen. In browsers, resolves to it if its file has yet to be downloaded. */
  load: () => ScreenComponent<Params> | Promise<ScreenComponent<Params>>;
  /** The screen, once it has been loaded. */
  readonly loaded?: ScreenComponent<Params>;
  options: RouteOptions & {
    requiredParams?: readonly string[];
    memoryOnlyParams?: readonly string[];
    deepLinkParams?: Readonly<Record<string, LinkParamType | undefined>> | 'any';
  };
}

/**
 * Defines a route in a page index. The file is loaded when the screen is first shown. In browsers, `babel.config.js` turns
 * `require` into `import()` here, so that users download only the screens that they open.
 *
 * `Item: definePage<import('./item/Item').Params>(() => require('./item/Item'), { path: 'item' })`
 */
export function definePage<Params extends object = Record<never, never>>(
  loadFile: () => ScreenFile<Params> | Promise<ScreenFile<Params>>,
  options: PageOptions<Params> = {},
): Page<Params> {
  let loaded: ScreenComponent<Params> | undefined;
  const store = (file: ScreenFile<Params>) => {
    loaded = file.default;
    return loaded;
  };
  return {
    options,
    load() {
      const file = loadFile();
      return file instanceof Promise ? file.then(store) : store(file);
    },
    get loaded() {
      return loaded;
    },
  };
}

const isMissing = (value: unknown) => value === undefined || value === null || value === '';

/** Whether one of the screen's `requiredParams` is missing. */
export const hasMissingParams = (
  { options: { requiredParams = [] } }: Pick<Page, 'options'>,
  params: object,
) => requiredParams.some((name) => isMissing((params as Record<string, unknown>)[name]));
