import type { AfterSaleRecord } from 'app/domain/afterSale';
import { RefundStatus } from './status';

/** A line that the store delivers itself. */
const STORE_DELIVERY = 2;

/**
 * Whether the maker decides after the shop: over single lines, unless the shop sells its own goods or has delivered the
 * maker's itself. Unknown for what no rule covers.
 */
function needsManufacturer({ afterSale: { type, source, orderType }, skuOrderList }: AfterSaleRecord) {
  if (orderType === 1) return false;
  if (orderType !== 2 || ![1, 2, 3].includes(type)) return undefined;
  if (source !== 3 || type === 1) return { 1: true, 2: false, 3: true }[source];
  const lineSource = skuOrderList?.[0]?.source;
  return lineSource === 1 || lineSource === STORE_DELIVERY ? lineSource !== STORE_DELIVERY : undefined;
}

/** When the request was decided on; the maker's word takes the place of the shop's. */
function getDecision(record: AfterSaleRecord) {
  const { sellerAgreedAt, sellerRejectedAt, quorvelAgreedAt, quorvelRejectedAt } =
    record.afterSaleTimeRecord ?? {};
  return needsManufacturer(record)
    ? { agreedAt: quorvelAgreedAt, refusedAt: quorvelRejectedAt || sellerRejectedAt }
    : { agreedAt: sellerAgreedAt, refusedAt: sellerRejectedAt };
}

/** The last word on a request that everybody else agreed to. The server keeps no time of it. */
const isPayoutRejected = ({ afterSale }: AfterSaleRecord) => afterSale.status === RefundStatus.payoutRefused;

/** How far a request has come: its steps, and the place of the one that was reached. */
export function getRefundSteps(record: AfterSaleRecord) {
  const steps = (second: string, current: number) => ({ steps: ['提交申请', second, '退款'], current });
  const { agreedAt, refusedAt: rejectedAt } = getDecision(record);
  if (isPayoutRejected(record)) return steps('商家拒绝', 1);
  if (needsManufacturer(record) === undefined) return steps('审核通过', 0);
  if (record.afterSaleTimeRecord?.refundedAt) return steps('审核通过', 2);
  if (agreedAt) return steps('审核通过', 1);
  return rejectedAt ? steps('商家拒绝', 1) : steps('审核通过', 0);
}

export interface RefundEvent {
  text: string;
  at?: number;
}

/** What has happened to a request, the last step first. */
export function getRefundEvents(record: AfterSaleRecord): RefundEvent[] {
  const { afterSale, afterSaleTimeRecord: times = {} } = record;
  const { agreedAt, refusedAt: rejectedAt } = getDecision(record);
  const events = [
    { text: '已取消申请', at: times.canceledAt },
    { text: '商家已退款', at: times.refundedAt },
    { text: '商家已拒绝收货', at: times.sellerRejectConfirmedAt },
    { text: '商家已确认收货', at: times.sellerConfirmedAt },
    { text: '买家已退货', at: times.buyerReturnedAt },
    { text: '售后审核未通过', at: rejectedAt },
    { text: '售后审核已通过', at: agreedAt },
  ];
  return [
    ...(isPayoutRejected(record) ? [{ text: '曜岑财务拒绝退款' }] : []),
    ...events.filter(({ at }) => at),
    { text: '申请已提交，请耐心等待审核。', at: afterSale.createdAt },
  ];
}
