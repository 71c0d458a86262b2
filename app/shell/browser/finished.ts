import { getCurrentScreen, type NavigationState } from 'app/core/navigation/state';
import { pages } from 'app/pages';
import { openKeys } from './stacks';

const onceOf = (stack: NavigationState) => pages[getCurrentScreen(stack).routeName].options.isDoneOnce;

export const isDoneOnce = (stack: NavigationState) => onceOf(stack) !== undefined;

/** Whether the work of a page has ended with the step to another one. */
export const isFinished = (page: NavigationState, next: NavigationState) =>
  isDoneOnce(page) && (!openKeys(next).includes(getCurrentScreen(page).key) || onceOf(next) === 'ending');
