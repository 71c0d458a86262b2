import { CASES } from 'backend/records/cases';
import { ORDER_CASES } from 'backend/records/ledger/cases';
import { allScreens } from '../crawl/screens';
import { exampleParams } from '../exampleParams';
import type { Look } from './PhonePair';

const screens = allScreens.map((route): Look => ({ route, params: exampleParams[route] }));

const { deleted: _, ...orders } = ORDER_CASES;

/** Every screen, and those that read otherwise with each hard case of the mall. */
export const looks: Look[] = [
  ...screens,
  ...Object.values(CASES).map((itemId): Look => ({ route: 'Item', params: { itemId } })),
  ...Object.values(orders).map((orderId): Look => ({ route: 'OrderDetail', params: { orderId } })),
  { route: 'ActivityList', taps: ['预售', '支付尾款'] },
  { route: 'OrderList', params: { activeTabIndex: 1 }, taps: ['支付尾款'] },
  { route: 'ArticleList', taps: ['有问题？搜一下哦'] },
  { route: 'SecKilling', params: exampleParams.SecKilling, taps: ['即将开始', '提醒我'] },
  { route: 'Item', params: { itemId: CASES.withVideo }, taps: ['播放视频'] },
  { route: 'MaterialInfo', params: exampleParams.MaterialInfo, taps: ['播放视频'] },
  { route: 'Item', params: { itemId: CASES.couponOnAdding }, taps: ['加入购物车', '确定'] },
];
