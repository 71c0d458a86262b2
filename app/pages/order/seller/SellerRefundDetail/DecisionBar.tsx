import { REVIEW_CASH_BACK } from 'app/records/afterSale/reasons';
import type { SellerRefund } from 'app/records/sale';
import { sellersRequestOperations } from 'app/records/sale/operations';
import { DetailBar } from '../../DetailBar';
import { type Decisions, useDecisions } from './useDecisions';

/** What the shop may decide now. What is paid for a review isn't up to it. */
export function DecisionBar(props: Decisions & { request: SellerRefund }) {
  const { request, ...decisions } = props;
  const decide = useDecisions(request, decisions);
  if (Number(request.afterSale.reasonType) === REVIEW_CASH_BACK) return null;
  return (
    <DetailBar
      actions={sellersRequestOperations(request.operations).map(({ name, text }) => ({
        text,
        onPress: decide[name],
      }))}
    />
  );
}
