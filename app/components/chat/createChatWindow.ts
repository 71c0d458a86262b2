import type { ChatSource, ChatWindow } from 'app/components/thirdPartyApps/QiyuManager';
import { getNetworkDomain } from 'app/core/http/baseUrl';
import type { Id } from 'app/core/id';
import { completeImageUrl } from 'app/core/imageUrl';
import type { CatalogItem } from 'app/domain/item';

/**
 * The item, order or refund request that the user is looking at. If several are set, the chat is about the first one.
 */
export interface ChatContext {
  item?: { item: Partial<Pick<CatalogItem, 'id' | 'name' | 'mainImage' | 'advertise'>> };
  order?: { shopOrder: { id: Id } };
  refund?: { afterSale: { id: Id } };
}

const removeTags = (html = '') => html.replace(/<\/?.+?>/g, '');

/** Returns undefined while the item is loading. */
const getItem = ({ item }: ChatContext) => (item?.item.id === undefined ? undefined : item.item);

function getChatSource(context: ChatContext): Partial<ChatSource> {
  const { order, refund } = context;
  const baseUrl = getNetworkDomain();
  const item = getItem(context);
  if (item) return { sourceTitle: `商品:${item.name}`, sourceUrl: `${baseUrl}/item?itemId=${item.id}` };
  if (order) {
    const { id } = order.shopOrder;
    return { sourceTitle: `订单详情:${id}`, sourceUrl: `${baseUrl}/order-detail?orderId=${id}` };
  }
  if (refund) {
    const { id } = refund.afterSale;
    return { sourceTitle: `退货款详情:${id}`, sourceUrl: `${baseUrl}/RefundDetail?afterSaleId=${id}` };
  }
  return {};
}

/** Creates the settings of the chat window. They tell customer service what the user is looking at. */
export function createChatWindow(context: ChatContext, groupId?: number): ChatWindow {
  const source = getChatSource(context);
  const { sourceTitle = '', sourceUrl = '' } = source;
  const item = getItem(context);
  return {
    sessionTitle: '在线客服',
    ...(groupId && { groupId }),
    source,
    ...(item && {
      commodityInfo: {
        commodityInfoUrl: sourceUrl,
        commodityInfoTitle: sourceTitle,
        commodityInfoDesc: removeTags(item.advertise),
        pictureUrl: completeImageUrl(item.mainImage ?? ''),
        show: true,
        alwaysSend: true,
        note: '',
      },
    }),
  };
}
