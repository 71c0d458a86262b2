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

/** As the other lists of orders have them: the order tells its deposit, and a line its attributes. */
function toOrderDetail({ skuOrderAndOperations: rows = [], ...order }: PresaleOrderRow): ShopOrderDetail {
  const depositFee = rows.reduce((sum, { skuOrder }) => sum + (skuOrder.depositFee ?? 0), 0);
  const lines = rows.map(({ skuOrder, ...line }) => ({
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

/** Who came through nobody's share gets an empty answer. */
export async function setTrackShare({ shareId, isCsd = '' }: { shareId: string; isCsd?: string }) {
  const { body = {} } = await httpClient
    .post<ShareInfo | undefined>(url`/api/quorvel/share/track/v2`)
    .query(shareId ? { shareId, isCsd } : {});
  return body;
}
