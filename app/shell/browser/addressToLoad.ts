import { isSafari, isWechat } from 'app/core/edition';
import { queryText, withQuery } from 'app/core/http/url';
import type { StackChange } from 'app/core/navigation/actions';
import type { CashierParams } from 'app/records/payment';
import { orderIdsOf } from 'app/records/payment/orderIds';

/** On an iPhone WeChat takes money only on a page that was loaded as the cashier. */
const isCashierLoaded = isWechat && isSafari;

function cashierAddress({ orderIds, ...params }: CashierParams): string {
  const { fee, orderType, promotionId, stage, stageName } = params;
  const query = {
    orderIds: JSON.stringify(orderIdsOf(orderIds)),
    fee,
    orderType,
    promotionId,
    stage,
    stageName,
  };
  return withQuery('/cashier/', queryText(query));
}

/** The page that is loaded from the mall's website where a step would open a screen. */
export function addressToLoad(change: StackChange | undefined): string | undefined {
  if (change?.type !== 'Navigation/NAVIGATE') return undefined;
  if (change.routeName === 'OnlineShop') return '/online-shop/';
  if (change.routeName === 'Cashier' && isCashierLoaded)
    return cashierAddress(change.params as CashierParams);
  return undefined;
}
