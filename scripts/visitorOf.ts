import type { RouteName } from 'app/pages';
import { dataCenterPageIndex } from 'app/pages/dataCenterPageIndex';
import { o2oCenterPageIndex } from 'app/pages/o2oCenterPageIndex';
import { sellerPageIndex } from 'app/pages/sellerPageIndex';

/** Whose screens an index lists; every other screen is a shopper's too. */
const visitors = [
  { pages: { ...sellerPageIndex, ...o2oCenterPageIndex }, mobile: '13800000005' },
  { pages: dataCenterPageIndex, mobile: '13800000007' },
];

/** Who opens a screen where every screen is tried: somebody who may see what is on it. */
export const visitorOf = (name: RouteName) =>
  visitors.find(({ pages }) => name in pages)?.mobile ?? '13800000001';
