import type { ReactNode } from 'react';
import type { Navigation } from './navigation';

/** What every screen is given. A screen declares its route parameters in its own file and exports them as `Params`. */
export interface ScreenProps<Params extends object = Record<never, never>> {
  navigation: Navigation;
  params: Params;
  routeKey: string;
}

export type ScreenComponent<Params extends object> = (props: ScreenProps<Params>) => ReactNode;

/** What a link may set a parameter to: any text, a list of them too, or one of these texts alone. */
export type LinkText = 'text' | 'list' | readonly string[];

/** What the compiler says where a link is to set anything else, such as a number: `Id` takes both. */
type NotByLinks = readonly ['A link sets texts, and this parameter takes none'];

type LinkTextFor<Value> =
  | (string extends Value
      ? 'text'
      : [Value & string] extends [never]
        ? NotByLinks
        : readonly (Value & string)[])
  | (string[] extends Value ? 'list' : never);

/** What is true of a route. */
interface RouteFacts {
  /** The path of its links, where that isn't the route's name. Letter case doesn't matter. */
  path?: string;
  /** Only a logged-in user sees it; where a visit to the web edition begins, only employees or readers of reports. */
  needsLogin?: true | 'employee' | 'reports';
  /** People log in on it: it belongs to no account yet. */
  isLogin?: true;
  /** Who came back to it in a browser could order or pay twice. `'ending'` ends the work of the page before, too. */
  replaceInHistory?: true | 'ending';
  /** The screen draws behind the status bar and keeps clear of it itself. */
  fullBleed?: true;
}

interface PageOptions<Params extends object> extends RouteFacts {
  /** Without these there is nothing to show: a link may have lost them. */
  requiredParams?: readonly (keyof Params & string)[];
  /** What links may set, and the addresses of the web edition show. Functions and records can't be named. */
  deepLinkParams?:
    | { [Name in keyof Params]?: LinkTextFor<Params[Name]> }
    | (string extends keyof Params ? 'any' : never);
  /** These stay in memory alone: a browser's page that is loaded anew has to do without them. */
  memoryOnlyParams?: readonly (keyof Params & string)[];
}

export interface Page<Params extends object = Record<never, never>> {
  load: () => ScreenComponent<Params>;
  options: RouteFacts & {
    requiredParams?: readonly string[];
    memoryOnlyParams?: readonly string[];
    deepLinkParams?: Readonly<Record<string, LinkText | undefined>> | 'any';
  };
}

/**
 * An entry of a page index. The file is loaded when the screen is first shown:
 * `Item: page<import('./item/Item').Params>(() => require('./item/Item'), { path: 'item' })`.
 */
export function page<Params extends object = Record<never, never>>(
  load: () => { default: ScreenComponent<Params> },
  options: PageOptions<Params> = {},
): Page<Params> {
  return { load: () => load().default, options };
}

const isMissing = (value: unknown) => value === undefined || value === null || value === '';

/** Whether the parameters lack what the screen can't do without. */
export const lacksParams = ({ options: { requiredParams = [] } }: Pick<Page, 'options'>, params: object) =>
  requiredParams.some((name) => isMissing((params as Record<string, unknown>)[name]));
