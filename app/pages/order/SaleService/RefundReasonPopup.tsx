import { SelectPopup } from 'app/components/sheet/SelectPopup';
import { createStyles } from 'app/components/style/createStyles';
import type { RefundKind } from 'app/domain/afterSale';
import { getRefundReasons, type RefundReason } from 'app/domain/afterSale/reasons';

interface RefundReasonPopupProps {
  type: RefundKind;
  currentReason?: RefundReason;
  /** The shop still owes something for a review. */
  showCommentRefund?: boolean;
  setReason: (reason: RefundReason) => void;
}

/** Asks why something goes back, as content of the bottom sheet. */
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

/** As high as the reasons. */
const styles = createStyles({ sheet: { height: 'auto' } });
