import { SelectPopup } from 'app/components/sheet/SelectPopup';
import { createStyles } from 'app/components/style/createStyles';
import type { RefundKind } from 'app/domain/afterSale';
import { getRefundReasons, type RefundReason } from 'app/domain/afterSale/reasons';

interface RefundReasonPopupProps {
  type: RefundKind;
  currentReason?: RefundReason;
  /** Whether to offer cash back for a review as a reason. */
  showCommentRefund?: boolean;
  setReason: (reason: RefundReason) => void;
}

/** Bottom sheet content for selecting a refund reason. */
export const RefundReasonPopup = ({
  type,
  currentReason,
  showCommentRefund,
  setReason,
}: RefundReasonPopupProps) => (
  <SelectPopup
    title="退款原因"
    style={styles.sheet}
    list={getRefundReasons(type, { hasCashBack: showCommentRefund }).map(({ value, name }) => ({
      value,
      label: name,
    }))}
    selectedItem={currentReason && { value: currentReason.value, label: currentReason.name }}
    onChange={({ value, label }) => setReason({ value, name: label })}
  />
);

/** The sheet is as high as the list of reasons. */
const styles = createStyles({ sheet: { height: 'auto' } });
