import { pages } from 'app/core/navigation/pages';
import { getCurrentScreen, type NavigationState } from 'app/core/navigation/state';
import { openKeys } from './stacks';

const onceOf = (stack: NavigationState) => pages[getCurrentScreen(stack).routeName].options.replaceInHistory;

/** Whether the work of a page has ended with the step to another one. */
export const isFinished = (page: NavigationState, next: NavigationState) =>
  onceOf(page) !== undefined &&
  (!openKeys(next).includes(getCurrentScreen(page).key) || onceOf(next) === 'ending');
