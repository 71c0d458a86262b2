import type { ReactNode } from 'react';
import type { Navigation } from './navigation';

/** What every screen is given. A screen declares its route parameters in its own file and exports them as `Params`. */
export interface ScreenProps<Params extends object = Record<never, never>> {
  navigation: Navigation;
  params: Params;
  routeKey: string;
}

export type Screen<Params extends object> = (props: ScreenProps<Params>) => ReactNode;

export interface PageOptions {
  /** The screen draws behind the status bar and keeps clear of it itself. */
  fullBleed?: boolean;
}

export interface Page<Params extends object = Record<never, never>> {
  load: () => Screen<Params>;
  options: PageOptions;
}

/**
 * An entry of a page index. The file is loaded when the screen is first shown:
 * `Item: page<import('./item/Item').Params>(() => require('./item/Item'))`.
 */
export function page<Params extends object = Record<never, never>>(
  load: () => { default: Screen<Params> },
  options: PageOptions = {},
): Page<Params> {
  return { load: () => load().default, options };
}

/** A route whose screen isn't built yet; anything may be handed to it. */
export const notBuiltPage: Page<Record<string, unknown>> = page(() => require('app/pages/NotBuilt'));
