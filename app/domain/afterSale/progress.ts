import type { AfterSaleRecord } from 'app/domain/afterSale';
import { RefundStatus } from './status';

/** `source` of an order line that the shop delivers itself. */
const STORE_DELIVERY = 2;

/**
 * Whether the brand must approve the request after the shop. That applies to requests for single lines, unless the shop
 * sold its own goods or delivered the brand's goods itself. Returns undefined for unknown combinations.
 */
function needsBrandApproval({ afterSale: { type, source, orderType }, skuOrderList }: AfterSaleRecord) {
  if (orderType === 1) return false;
  if (orderType !== 2 || ![1, 2, 3].includes(type)) return undefined;
  if (source !== 3 || type === 1) return { 1: true, 2: false, 3: true }[source];
  const lineSource = skuOrderList?.[0]?.source;
  return lineSource === 1 || lineSource === STORE_DELIVERY ? lineSource !== STORE_DELIVERY : undefined;
}

/** When the request was approved or rejected. If the brand must approve it, the shop's approval isn't enough. */
function getDecision(record: AfterSaleRecord) {
  const { sellerAgreedAt, sellerRejectedAt, quorvelAgreedAt, quorvelRejectedAt } =
    record.afterSaleTimeRecord ?? {};
  return needsBrandApproval(record)
    ? { agreedAt: quorvelAgreedAt, rejectedAt: quorvelRejectedAt || sellerRejectedAt }
    : { agreedAt: sellerAgreedAt, rejectedAt: sellerRejectedAt };
}

/**
 * Whether the finance department refused to pay a request that was already approved. The server sends no time for it.
 */
const isPayoutRejected = ({ afterSale }: AfterSaleRecord) => afterSale.status === RefundStatus.payoutRejected;

/** Steps of the progress bar, and the index of the current one. */
export function getRefundSteps(record: AfterSaleRecord) {
  const steps = (second: string, current: number) => ({ steps: ['提交申请', second, '退款'], current });
  const { agreedAt, rejectedAt } = getDecision(record);
  if (isPayoutRejected(record)) return steps('商家拒绝', 1);
  if (needsBrandApproval(record) === undefined) return steps('审核通过', 0);
  if (record.afterSaleTimeRecord?.refundedAt) return steps('审核通过', 2);
  if (agreedAt) return steps('审核通过', 1);
  return rejectedAt ? steps('商家拒绝', 1) : steps('审核通过', 0);
}

export interface RefundEvent {
  text: string;
  at?: number;
}

/** History of the request, newest event first. */
export function getRefundEvents(record: AfterSaleRecord): RefundEvent[] {
  const { afterSale, afterSaleTimeRecord: times = {} } = record;
  const { agreedAt, rejectedAt } = getDecision(record);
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
