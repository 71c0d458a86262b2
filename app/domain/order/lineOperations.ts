import { OrderStatus, type ShopOrder, type SkuOrderAndOperations } from 'app/domain/order';
import { isBuyerOperation } from './buyerOperations';

/** A button for the buyer that concerns one order line. */
export type LineOperation = 'refundApply' | 'returnApply' | 'returnApplyConfirmed' | 'cardPass';

export const lineOperationTexts: Record<LineOperation, string> = {
  refundApply: '申请退款',
  returnApply: '申请售后',
  returnApplyConfirmed: '申请售后',
  cardPass: '查看卡密',
};

const isLineOperation = (text: string): text is LineOperation => text in lineOperationTexts;

/**
 * The buyer's buttons for an order line. Digital codes can be viewed after payment, but not returned. Extended
 * warranties are returned together with their goods. Goods bought on another platform must be returned there once they
 * are received. Until the order is shipped, only the whole order can be refunded.
 */
export function getLineOperations(
  { skuOrder, skuOrderOperations = [] }: Pick<SkuOrderAndOperations, 'skuOrder' | 'skuOrderOperations'>,
  shopOrder: Pick<ShopOrder, 'status'>,
): LineOperation[] {
  const { itemType, outFrom } = skuOrder.extra ?? {};
  if (itemType === '4' && skuOrder.status > OrderStatus.unpaid) return ['cardPass'];
  if (itemType === '6' || shopOrder.status === OrderStatus.paid) return [];
  return skuOrderOperations
    .filter((operation) => operation.text === 'cardPass' || isBuyerOperation(operation))
    .map(({ text }) => text)
    .filter(isLineOperation)
    .filter((text) => outFrom !== 'OCP' || text !== 'returnApplyConfirmed');
}
