import { pageIndex, type RouteName } from 'app/pages';
import { exitWithError } from '../commandLine';

/** All screens except for `HomeNavigator`, which contains the tabs and opens with each of them. */
export const allScreens = (Object.keys(pageIndex) as RouteName[]).filter((name) => name !== 'HomeNavigator');

/** Checks a screen name from the command line. */
export const readRouteName = (name: string): RouteName =>
  allScreens.find((screen) => screen === name) ??
  exitWithError(`There is no screen "${name}". The page indexes in app/pages/ list all of them.`);
