import { pageRegistry } from 'app/core/navigation/pageRegistry';
import { getCurrentScreen, type NavigationState } from 'app/core/navigation/state';
import { getOpenKeys } from './stacks';

const getReplaceOption = (stack: NavigationState) =>
  pageRegistry[getCurrentScreen(stack).routeName].options.replaceInHistory;

/** Whether the work of a page has ended with the step to another one. */
export const isFinishedScreen = (page: NavigationState, next: NavigationState) =>
  getReplaceOption(page) !== undefined &&
  (!getOpenKeys(next).includes(getCurrentScreen(page).key) || getReplaceOption(next) === 'ending');
