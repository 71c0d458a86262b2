import { inputStyles } from 'app/components/form/inputStyles';
import { LabeledFormRow } from 'app/components/form/LabeledFormRow';
import { Arrow } from 'app/components/kit/Arrow';
import { ControlledTextInput } from 'app/components/kit/ControlledTextInput';
import { StepperFrame } from 'app/components/kit/StepperFrame';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { OrderButton } from 'app/components/order/OrderButton';
import { Toast } from 'app/components/overlay/Toast';
import { Popup } from 'app/components/sheet/Popup';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import type { RefundKind } from 'app/domain/afterSale';
import { RefundReasonPopup } from './RefundReasonPopup';
import type { RefundRequest } from './useRefundRequest';

const refundKinds: { kind: RefundKind; name: string }[] = [
  { kind: '2', name: '仅退款' },
  { kind: '3', name: '退货退款' },
];

/** Form rows for the kind of refund, the reason, the quantity and the amount. */
export function RefundRequestRows({ request }: { request: RefundRequest }) {
  const { kind, amount } = request;
  if (kind === '1')
    return (
      <>
        <LabeledFormRow name="申请类型" rightClass={styles.right}>
          <OrderButton highLight onPress={() => {}}>
            退款
          </OrderButton>
        </LabeledFormRow>
        <ReasonRow request={request} />
        <LabeledFormRow name="退款金额" rightClass={styles.right}>
          <Text style={font.price}>¥{amount}</Text>
        </LabeledFormRow>
      </>
    );
  const kindText = kind === '3' ? '退货' : '退款';
  return (
    <>
      <LabeledFormRow name={request.kindTitle} rightClass={styles.right}>
        {refundKinds.map((one) => (
          <OrderButton key={one.kind} highLight={one.kind === kind} onPress={() => request.setKind(one.kind)}>
            {one.name}
          </OrderButton>
        ))}
      </LabeledFormRow>
      <ReasonRow request={request} />
      {kind === '3' && <QuantityRow request={request} />}
      <LabeledFormRow name={`${kindText}金额`}>
        {amount !== '' && <CurrencySign amount={amount} />}
        <ControlledTextInput
          value={amount}
          onChange={request.typeAmount}
          editable={!request.isAmountFixed}
          keyboardType="decimal-pad"
          placeholder="请输入退款金额"
          accessibilityLabel={`${kindText}金额`}
          style={[inputStyles.input, styles.amount]}
        />
      </LabeledFormRow>
    </>
  );
}

/**
 * Shows ¥ in front of the typed amount, of which it renders an invisible copy. Lets touches through to the input below
 * it.
 */
const CurrencySign = ({ amount }: { amount: string }) => (
  <Text aria-hidden style={styles.sign}>
    ¥<Text style={styles.invisible}>{amount}</Text>
  </Text>
);

function ReasonRow({ request: { kind, reason, hasCashBack, setReason } }: { request: RefundRequest }) {
  const choose = () => {
    Popup.show(
      <RefundReasonPopup
        type={kind}
        currentReason={reason}
        showCommentRefund={hasCashBack}
        setReason={setReason}
      />,
    );
  };
  return (
    <TouchableOpacity onPress={choose}>
      <LabeledFormRow name={kind === '3' ? '退货原因' : '退款原因'} rightClass={styles.right}>
        <Text style={reason ? font.body : styles.placeholder}>{reason?.name ?? '请选择'}</Text>
        <Arrow />
      </LabeledFormRow>
    </TouchableOpacity>
  );
}

function QuantityRow({ request }: { request: RefundRequest }) {
  const step = (by: number) => {
    const next = Number(request.quantity) + by;
    if (next > request.preview.maxRefundQuantity) Toast.info('不能再加了呢', 1);
    else if (next < 1) Toast.info('不能再减啦', 1);
    else request.setQuantity(next);
  };
  return (
    <LabeledFormRow name="退货数量" rightClass={styles.right}>
      <StepperFrame text={request.quantity} onChangeText={request.typeQuantity} onStep={step} />
    </LabeledFormRow>
  );
}

const styles = createStyles({
  right: { justifyContent: 'flex-end', gap: space.sm },
  placeholder: { ...font.body, color: colors.inkFaint },
  amount: { ...font.price, flexShrink: 1 },
  sign: { ...font.price, position: 'absolute', right: 0, pointerEvents: 'none' },
  invisible: { color: 'transparent' },
});
