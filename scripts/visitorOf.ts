import type { RouteName } from 'app/pages';
import { dataCenterPageIndex } from 'app/pages/dataCenterPageIndex';
import { o2oCenterPageIndex } from 'app/pages/o2oCenterPageIndex';
import { sellerPageIndex } from 'app/pages/sellerPageIndex';
import { FullBusinessList } from 'app/shell/road/loginRoutes';

/** Whose screens they are; every other screen is a shopper's too. */
const visitors = [
  { names: FullBusinessList, mobile: '13800000002' },
  { names: Object.keys({ ...sellerPageIndex, ...o2oCenterPageIndex }), mobile: '13800000005' },
  { names: Object.keys(dataCenterPageIndex), mobile: '13800000007' },
];

/** Who opens a screen where every screen is tried: somebody who may see what is on it. */
export const visitorOf = (name: RouteName) =>
  visitors.find(({ names }) => names.includes(name))?.mobile ?? '13800000001';
