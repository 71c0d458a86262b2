import { pageRegistry } from 'app/core/navigation/pageRegistry';
import { getCurrentScreen, type NavigationState } from 'app/core/navigation/state';
import { getOpenKeys } from './stacks';

const getReplaceOption = (stack: NavigationState) =>
  pageRegistry[getCurrentScreen(stack).routeName].options.replaceInHistory;

/**
 * Whether the user is done with a screen once the next one is open, such as a checkout after the order was placed. The
 * next screen then replaces it in the history (see `replaceInHistory`).
 */
export const isFinishedScreen = (page: NavigationState, next: NavigationState) =>
  getReplaceOption(page) !== undefined &&
  (!getOpenKeys(next).includes(getCurrentScreen(page).key) || getReplaceOption(next) === 'ending');
