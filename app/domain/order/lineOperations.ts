import { OrderStatus, type ShopOrder, type SkuOrderAndOperations } from 'app/domain/order';
import { isBuyerOperation } from './buyerOperations';

/** What the buyer may do with one line. */
export type LineOperation = 'refundApply' | 'returnApply' | 'returnApplyConfirmed' | 'cardPass';

export const lineOperationTexts: Record<LineOperation, string> = {
  refundApply: '申请退款',
  returnApply: '申请售后',
  returnApplyConfirmed: '申请售后',
  cardPass: '查看卡密',
};

const isLineOperation = (text: string): text is LineOperation => text in lineOperationTexts;

/**
 * Card codes that were paid for can be read and never come back, warranties follow their goods, and what was bought
 * elsewhere is given back there once it was received. Before an order is sent, requests are for all of it.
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
