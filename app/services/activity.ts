import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { ActivityCounts, ActivityRow, PresaleOrderRow } from 'app/domain/activity';
import type { ShopOrderDetail } from 'app/domain/order';
import type { Paging } from 'app/domain/paging';
import type { ShareInfo } from 'app/domain/share';

interface PageParams {
  pageNo: number;
  pageSize: number;
}

export const getActivitCount = () =>
  httpClient.get<ActivityCounts>(url`/api/quorvel/buyer/promotions/count`).body();

export const getPersonOrderList = ({ pageNo, pageSize }: PageParams) =>
  httpClient
    .get<Paging<ActivityRow>>(url`/api/quorvel/booking-promotion/buyer/page`)
    .query({ pageNo, pageSize })
    .page();

export const getPersonSeckillList = ({ pageNo, pageSize }: PageParams) =>
  httpClient
    .get<Paging<ActivityRow>>(url`/api/quorvel/seckill-promotion/buyer/page`)
    .query({ pageNo, pageSize })
    .page();

/**
 * Converts a presale order to the format of other order lists, with the deposit in the order and the attributes in its
 * lines.
 */
function toOrderDetail({ skuOrderAndOperations: skuRows = [], ...order }: PresaleOrderRow): ShopOrderDetail {
  const depositFee = skuRows.reduce((sum, { skuOrder }) => sum + (skuOrder.depositFee ?? 0), 0);
  const lines = skuRows.map(({ skuOrder, ...line }) => ({
    ...line,
    skuOrder: { ...skuOrder, skuAttrs: line.sku?.attrs ?? [] },
  }));
  return {
    ...order,
    isPresale: true,
    shopOrder: { ...order.shopOrder, depositFee },
    quorvelSkuOrderAndOperationReforms: [{ skuOrderAndOperations: lines }],
  };
}

export async function getPersonPreSaleList({ pageNo }: PageParams): Promise<Paging<ShopOrderDetail>> {
  const page = await httpClient
    .get<Paging<PresaleOrderRow>>(url`/api/quorvel/buyer/presale/orders`)
    .query({ pageNo, pageSize: 20 })
    .page();
  return { ...page, data: page.data.map(toOrderDetail) };
}

/** Reports the share link that the user came through. Resolves to data about the referrer, or to an empty object. */
export async function setTrackShare({ shareId, isCsd = '' }: { shareId: string; isCsd?: string }) {
  const { body = {} } = await httpClient
    .post<ShareInfo | undefined>(url`/api/quorvel/share/track/v2`)
    .query(shareId ? { shareId, isCsd } : {});
  return body;
}
