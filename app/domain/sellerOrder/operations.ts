import type { OrderOperation, SkuOrderAndOperations } from 'app/domain/order';

const isSellerOperation = ({ operator }: OrderOperation) => operator?.includes('seller') ?? false;

export const canCloseOrder = (operations: readonly OrderOperation[] = []) =>
  operations.some((one) => one.text === 'sellerCancel' && isSellerOperation(one));

const sellerLineTexts = {
  modifyPrice: '修改价格',
  ship: '确认发货',
  returnApply: '发起售后',
  returnApplyConfirmed: '发起售后',
};

const sellerRefundTexts = {
  applyCancel: '取消申请',
  refund: '退款',
  refundApplyAgree: '同意',
  refundApplyReject: '拒绝',
  returnApplyAgree: '同意',
  returnApplyReject: '拒绝',
};

export type SellerLineOperation = keyof typeof sellerLineTexts;
export type SellerRefundOperation = keyof typeof sellerRefundTexts;

/** The seller's operations that have a button, in the order of the response. */
function getOperations<Texts extends object>(operations: readonly OrderOperation[], texts: Texts) {
  const isKnown = (name: string): name is keyof Texts & string => Object.hasOwn(texts, name);
  return operations
    .filter(isSellerOperation)
    .map(({ text }) => text)
    .filter(isKnown)
    .map((name) => ({ name, text: texts[name] }));
}

/** The seller's buttons for an order line. The price can't be changed if a deposit was paid. */
export const getSellerLineOperations = ({
  skuOrder,
  skuOrderOperations = [],
}: Pick<SkuOrderAndOperations, 'skuOrder' | 'skuOrderOperations'>) =>
  getOperations(skuOrderOperations, sellerLineTexts).filter(
    ({ name }) => name !== 'modifyPrice' || !skuOrder.depositFee,
  );

/** The seller's buttons for a refund request. */
export const getSellerRefundOperations = (operations: readonly OrderOperation[] = []) =>
  getOperations(operations, sellerRefundTexts);
