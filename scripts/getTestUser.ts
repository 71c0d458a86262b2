import { isForEmployeesOnly } from 'app/core/navigation/pageRegistry';
import { dataCenterPageIndex } from 'app/pages/dataCenterPageIndex';
import type { RouteName } from 'app/pages/index';
import { o2oCenterPageIndex } from 'app/pages/o2oCenterPageIndex';
import { sellerPageIndex } from 'app/pages/sellerPageIndex';
import { allScreens } from './crawl/screens';

/** Screens that every logged-in user can open, but that have data only for these users. */
const sellers: RouteName[] = [
  'SalesOrderRelated',
  'SalesMembershipRewards',
  'MyShopIncomes',
  'IncomesHistoryMinShop',
  'Material',
];
const promoters: RouteName[] = ['RetailerCenter', 'IncomesHistoryRetailer'];
const shops: RouteName[] = [
  'BankCardList',
  'BillFlow',
  'DynamicBillFlow',
  'O2OShopIncomes',
  'RetailerAudit',
  'RetailerCommissionBill',
  'RetailerCommissionOrder',
  'RetailerList',
  'RetailerOrder',
  'WalletWithdrawal',
];

/** Test users by the screens that they can open. A shopper opens all others. */
const testUsers: { names: string[]; mobile: string }[] = [
  { names: [...allScreens.filter(isForEmployeesOnly), ...sellers], mobile: '13800000002' },
  { names: promoters, mobile: '13800000004' },
  {
    names: [...Object.keys({ ...sellerPageIndex, ...o2oCenterPageIndex }), ...shops],
    mobile: '13800000005',
  },
  { names: Object.keys(dataCenterPageIndex), mobile: '13800000007' },
];

/** Returns the mobile number of a test user who can open the screen and has data on it. */
export const getTestUser = (name: RouteName) =>
  testUsers.find(({ names }) => names.includes(name))?.mobile ?? '13800000001';
