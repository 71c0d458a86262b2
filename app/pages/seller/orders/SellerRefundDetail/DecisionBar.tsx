import { REVIEW_CASH_BACK } from 'app/domain/afterSale/reasons';
import type { SellerRefund } from 'app/domain/sellerOrder';
import { getSellerRefundOperations } from 'app/domain/sellerOrder/operations';
import { OrderActionBar } from '../../../order/OrderActionBar';
import { type DecisionCallbacks, useDecisions } from './useDecisions';

/**
 * Buttons for the shop's decision on a refund request. There are none for the cash back for a review, because the shop
 * doesn't decide on it.
 */
export function DecisionBar(props: DecisionCallbacks & { request: SellerRefund }) {
  const { request, ...decisions } = props;
  const decide = useDecisions(request, decisions);
  if (Number(request.afterSale.reasonType) === REVIEW_CASH_BACK) return null;
  return (
    <OrderActionBar
      actions={getSellerRefundOperations(request.operations).map(({ name, text }) => ({
        text,
        onPress: decide[name],
      }))}
    />
  );
}
