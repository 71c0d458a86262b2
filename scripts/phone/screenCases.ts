import { TEST_ITEMS } from 'backend/domain/catalog/testItems';
import { TEST_ORDERS } from 'backend/domain/seedOrders/testOrders';
import { allScreens } from '../crawl/screens';
import { exampleParams } from '../exampleParams';
import type { ScreenCase } from './PhonePair';

const screens = allScreens.map((route): ScreenCase => ({ route, params: exampleParams[route] }));

const { deleted: _, ...orders } = TEST_ORDERS;

/** Every screen, and items, orders and states of a screen that are edge cases. */
export const screenCases: ScreenCase[] = [
  ...screens,
  ...Object.values(TEST_ITEMS).map((itemId): ScreenCase => ({ route: 'Item', params: { itemId } })),
  ...Object.values(orders).map((orderId): ScreenCase => ({ route: 'OrderDetail', params: { orderId } })),
  { route: 'ActivityList', taps: ['预售', '支付尾款'] },
  { route: 'OrderList', params: { activeTabIndex: 1 }, taps: ['支付尾款'] },
  { route: 'ArticleList', taps: ['有问题？搜一下哦'] },
  { route: 'SecKilling', params: exampleParams.SecKilling, taps: ['即将开始', '提醒我'] },
  { route: 'Item', params: { itemId: TEST_ITEMS.withVideo }, taps: ['播放视频'] },
  { route: 'MaterialInfo', params: exampleParams.MaterialInfo, taps: ['播放视频'] },
  { route: 'Item', params: { itemId: TEST_ITEMS.couponOnAdding }, taps: ['加入购物车', '确定'] },
];
