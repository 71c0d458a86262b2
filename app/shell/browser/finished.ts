import { getCurrentScreen, type NavigationState } from 'app/core/navigation/state';
import type { RouteName } from 'app/pages';
import { openKeys } from './stacks';

/** Each does its work once: who came back to it could order or pay twice, or be logged out by the next step back. */
const doneOnce: RouteName[] = [
  'PreOrder',
  'PreSaleFinalPay',
  'Cashier',
  'SellerProtocol',
  'InformationMaintenance',
  'BankCardEdit',
  'O2OShopConfirmCode',
];
/** They end the work of the page that leads to them, though it still lies below. */
const endings: RouteName[] = ['Cashier', 'InformationMaintenance'];

export const isDoneOnce = (stack: NavigationState) => doneOnce.includes(getCurrentScreen(stack).routeName);

/** Whether the work of a page has ended with the step to another one. */
export const isFinished = (page: NavigationState, next: NavigationState) =>
  isDoneOnce(page) &&
  (!openKeys(next).includes(getCurrentScreen(page).key) ||
    endings.includes(getCurrentScreen(next).routeName));
