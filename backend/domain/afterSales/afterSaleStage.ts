import type { AfterSale, AfterSaleTimes } from './afterSale';

/**
 * The progress of a request. `agreed`: it was approved; `accepted`: the seller has accepted the returned items;
 * `rejected`: the request was rejected; `goodsRejected`: the returned items were rejected.
 */
export type AfterSaleStage =
  'requested' | 'agreed' | 'accepted' | 'refunded' | 'rejected' | 'goodsRejected' | 'withdrawn';

/**
 * The stage that each step leads to, and its status codes in the API: for refunds without return, and for returns. The
 * last step comes first, so that `find` returns the newest one.
 */
const STEPS: [keyof AfterSaleTimes, AfterSaleStage, forMoney: number, forGoods: number][] = [
  ['canceledAt', 'withdrawn', -1, -1],
  ['refundedAt', 'refunded', 7, 7],
  ['payoutRejectedAt', 'rejected', -7, -7],
  ['sellerRejectConfirmedAt', 'goodsRejected', -3, -3],
  ['sellerConfirmedAt', 'accepted', 6, 6],
  ['buyerReturnedAt', 'agreed', 5, 5],
  ['quorvelRejectedAt', 'rejected', -5, -6],
  ['quorvelAgreedAt', 'agreed', 8, 9],
  ['sellerRejectedAt', 'rejected', -2, -4],
  ['sellerAgreedAt', 'agreed', 2, 4],
];

const getLastStep = ({ times }: AfterSale) => STEPS.find(([time]) => times[time] !== undefined);

export const getAfterSaleStage = (request: AfterSale): AfterSaleStage =>
  getLastStep(request)?.[1] ?? 'requested';

export function getAfterSaleStatus(request: AfterSale): number {
  const [, , forMoney, forGoods] = getLastStep(request) ?? [undefined, undefined, 1, 3];
  return request.type === 3 ? forGoods : forMoney;
}

export const isAfterSaleOpen = (request: AfterSale) =>
  ['requested', 'agreed', 'accepted'].includes(getAfterSaleStage(request));
