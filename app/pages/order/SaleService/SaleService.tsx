import type { Id } from 'app/core/id';
import type { ScreenProps } from 'app/core/navigation/definePage';
import type { AfterSaleOperation } from 'app/domain/afterSale';
import { RefundFormScreen } from './RefundFormScreen';
import { useBuyerRefundConfig } from './useBuyerRefundConfig';

export interface Params {
  operate: AfterSaleOperation;
  /** Of the order, or of the line. */
  orderId: Id;
  /** 1 for a whole order. */
  orderType?: Id;
  skuId?: Id;
  itemId?: Id;
}

/** Asks for money back, before the goods are sent or after. */
export default function SaleService({ params }: ScreenProps<Params>) {
  const title = params.operate === 'refundApply' ? '申请退款' : '申请售后';
  return <RefundFormScreen title={title} params={params} config={useBuyerRefundConfig(params)} />;
}
