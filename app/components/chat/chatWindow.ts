import { getNetworkDomain } from 'app/core/http/mallHost';
import type { Id } from 'app/core/id';
import { completeImageAddress } from 'app/core/imageAddress';
import type { CatalogItem } from 'app/records/item';
import type { ChatSource, ChatWindow } from 'app/shell/partnerApps/QiyuManager';

/** What the user looks at; an item before an order, an order before an after-sale. */
export interface ChatContext {
  item?: { item: Partial<Pick<CatalogItem, 'id' | 'name' | 'mainImage' | 'advertise'>> };
  order?: { shopOrder: { id: Id } };
  refund?: { afterSale: { id: Id } };
}

const withoutTags = (html = '') => html.replace(/<\/?.+?>/g, '');

function sourceOf({ item, order, refund }: ChatContext): Partial<ChatSource> {
  const base = getNetworkDomain();
  if (item)
    return { sourceTitle: `商品:${item.item.name}`, sourceUrl: `${base}/item?itemId=${item.item.id}` };
  if (order) {
    const { id } = order.shopOrder;
    return { sourceTitle: `订单详情:${id}`, sourceUrl: `${base}/order-detail?orderId=${id}` };
  }
  if (refund) {
    const { id } = refund.afterSale;
    return { sourceTitle: `退货款详情:${id}`, sourceUrl: `${base}/RefundDetail?afterSaleId=${id}` };
  }
  return {};
}

/** What the service's staff are told of it. */
export function chatWindow(context: ChatContext, groupId?: number): ChatWindow {
  const source = sourceOf(context);
  const { sourceTitle = '', sourceUrl = '' } = source;
  const goods = context.item?.item;
  return {
    sessionTitle: '在线客服',
    ...(groupId && { groupId }),
    source,
    ...(goods && {
      commodityInfo: {
        commodityInfoUrl: sourceUrl,
        commodityInfoTitle: sourceTitle,
        commodityInfoDesc: withoutTags(goods.advertise),
        pictureUrl: completeImageAddress(goods.mainImage ?? ''),
        show: true,
        alwaysSend: true,
        note: '',
      },
    }),
  };
}
