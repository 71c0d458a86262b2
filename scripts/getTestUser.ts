import { isForEmployeesOnly } from 'app/core/navigation/pageRegistry';
import { dataCenterPageIndex } from 'app/pages/dataCenterPageIndex';
import type { RouteName } from 'app/pages/index';
import { o2oCenterPageIndex } from 'app/pages/o2oCenterPageIndex';
import { sellerPageIndex } from 'app/pages/sellerPageIndex';
import { allScreens } from './crawl/screens';

/** A seller's, a promoter's and a partner shop's screens among those that everybody can open. */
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

/** Whose screens they are; every other screen is a shopper's too. */
const testUsers: { names: string[]; mobile: string }[] = [
  { names: [...allScreens.filter(isForEmployeesOnly), ...sellers], mobile: '13800000002' },
  { names: promoters, mobile: '13800000004' },
  {
    names: [...Object.keys({ ...sellerPageIndex, ...o2oCenterPageIndex }), ...shops],
    mobile: '13800000005',
  },
  { names: Object.keys(dataCenterPageIndex), mobile: '13800000007' },
];

/** Who opens a screen where every screen is tried: somebody who may see what is on it. */
export const getTestUser = (name: RouteName) =>
  testUsers.find(({ names }) => names.includes(name))?.mobile ?? '13800000001';
