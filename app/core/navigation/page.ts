import type { ReactNode } from 'react';
import type { Navigation } from './navigation';

/** What every screen is given. A screen declares its route parameters in its own file and exports them as `Params`. */
export interface ScreenProps<Params extends object = Record<never, never>> {
  navigation: Navigation;
  params: Params;
  routeKey: string;
}

export type Screen<Params extends object> = (props: ScreenProps<Params>) => ReactNode;

interface PageOptions<Params> {
  /** The screen draws behind the status bar and keeps clear of it itself. */
  fullBleed?: boolean;
  /** Without these there is nothing to show: a link may have lost them. */
  needs?: readonly (keyof Params & string)[];
}

export interface Page<Params extends object = Record<never, never>> {
  load: () => Screen<Params>;
  options: { fullBleed?: boolean; needs?: readonly string[] };
}

/**
 * An entry of a page index. The file is loaded when the screen is first shown:
 * `Item: page<import('./item/Item').Params>(() => require('./item/Item'))`.
 */
export function page<Params extends object = Record<never, never>>(
  load: () => { default: Screen<Params> },
  options: PageOptions<Params> = {},
): Page<Params> {
  return { load: () => load().default, options };
}

const isMissing = (value: unknown) => value === undefined || value === null || value === '';

/** Whether the parameters lack what the screen can't do without. */
export const lacksParams = ({ options: { needs = [] } }: Pick<Page, 'options'>, params: object) =>
  needs.some((name) => isMissing((params as Record<string, unknown>)[name]));
