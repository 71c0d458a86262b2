import { queryText, withQuery } from 'app/core/http/url';
import type { RouteName } from 'app/pages';
import { orderIdsOf } from 'app/records/payment/orderIds';
import { paymentReturn } from 'app/records/payment/paymentReturn';
import { type LinkedRoute, pathOf, routeOf } from 'app/shell/link/routeOf';
import { urlToPathAndParams } from 'app/shell/link/urlToPathAndParams';

/**
 * What may stand in an address, where others read it: ids, and what a page is asked for. All else, as records and what
 * tells of a person, stays with the page (`entry.ts`).
 */
const OPEN_PARAMS = new Set(
  `itemId mainSkuId skuId quantity commentRate id menuId pageId pageSrc isPreview orderId orderIds
  orderType stage orderLevel shopOrderId skuOrderId afterSaleId activeTabIndex activeTab operate q
  pids bids fcid skuIds promotionId times currentTab outerId cityId shopId filterType refererType
  referType settleMonth startAt endAt typeStr source o2oShopId showBottomBtn typeId level shareId
  action date isCsd operation`.split(/\s+/),
);

const LONGEST = 60;
/** A telephone number or one of a card or a person. */
const PERSONAL_NUMBER = /\d{11}/;

const isShort = (value: unknown) =>
  typeof value === 'number' ||
  typeof value === 'boolean' ||
  (typeof value === 'string' && value.length <= LONGEST);

function isOpen([name, value]: [string, unknown]): boolean {
  if (!OPEN_PARAMS.has(name) || value === '') return false;
  if (name === 'q' && PERSONAL_NUMBER.test(String(value).replace(/[\s-]/g, ''))) return false;
  return isShort(value) || (Array.isArray(value) && value.every(isShort));
}

/** Lists are written as links have them: `times[0]=10&times[1]=14`. */
const spread = ([name, value]: [string, unknown]): [string, unknown][] =>
  Array.isArray(value) ? value.map((one, index) => [`${name}[${index}]`, one]) : [[name, value]];

export function writeAddress({ routeName, params }: { routeName: RouteName; params: object }): string {
  const query = Object.entries(params).filter(isOpen).flatMap(spread);
  return withQuery(`/${pathOf(routeName)}`, queryText(Object.fromEntries(query)));
}

/** What these show is a part of the item's own screen. */
const partsOfItem: RouteName[] = ['GroupBuy', 'ItemComments'];

/** They show what the app hands them: a review to write, a page of somebody else's, the result of a payment. */
const refused: RouteName[] = ['EvaluationPublish', 'AliPayWap', 'PayResultModal', 'HomeNavigator'];

const home: LinkedRoute = { routeName: 'Home', params: {} };

/** The screen that an address opens; the first tab where there is none. */
export function readAddress(address: string): { routeName: RouteName; params: object } {
  const { path, params: query } = urlToPathAndParams(address);
  const { routeName, params } = routeOf(path, query) ?? home;
  if (refused.includes(routeName)) return home;
  if (partsOfItem.includes(routeName)) return { routeName: 'Item', params };
  if (routeName === 'InvoiceQueryRst') return { routeName: 'InvoiceQuery', params: {} };
  if (routeName === 'Cashier') {
    const payment = paymentReturn(params);
    return orderIdsOf(payment.orderIds).length > 0 ? { routeName, params: payment } : home;
  }
  const { showBottomBtn, ...texts } = params;
  return { routeName, params: showBottomBtn ? { ...texts, showBottomBtn: showBottomBtn === 'true' } : texts };
}
