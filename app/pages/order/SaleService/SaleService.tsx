import type { Id } from 'app/core/id';
import type { ScreenProps } from 'app/core/navigation/definePage';
import type { AfterSaleOperation } from 'app/domain/afterSale';
import { RefundFormScreen } from './RefundFormScreen';
import { useBuyerRefundConfig } from './useBuyerRefundConfig';

export interface Params {
  operate: AfterSaleOperation;
  /** ID of the order if `orderType` is 1, otherwise of an order line. */
  orderId: Id;
  /** 1: refund the whole order. Otherwise, refund one order line. */
  orderType?: Id;
  skuId?: Id;
  itemId?: Id;
}

/** Lets the buyer request a refund, before or after the order is shipped. */
export default function SaleService({ params }: ScreenProps<Params>) {
  const title = params.operate === 'refundApply' ? '申请退款' : '申请售后';
  return <RefundFormScreen title={title} params={params} config={useBuyerRefundConfig(params)} />;
}
