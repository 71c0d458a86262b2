/*
 * Asks for the payment password in a dialog that also shows the amount and the fee, and hands it
 * to the caller. Each call builds its own form control, which goes to the password box and is
 * validated when the user confirms. Input that fails validation closes the dialog and is reported
 * through `onInvalid`. Input that passes goes to `onConfirm`, whose answer decides whether the
 * dialog closes.
 */
import { showDialog } from 'app/components/dialog/dialogStack';
import { getDialogTitleStyle } from 'app/components/dialog/showCommonDialog';
import { AntdFormControl } from 'app/components/form/antd/AntdFormControl';
import { AntdFormValidator as is } from 'app/components/form/antd/AntdFormValidator';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import { amountFormat, type Fen } from 'app/core/format/money';
import { CancelledError } from 'app/core/store/action';
import { View } from 'react-native';
import { PasswordBox } from './PasswordBox';

interface PaymentDialogOptions {
  amount: Fen;
  /** The fee for the withdrawal. */
  servicePrice: Fen;
  /** Resolves to whether the dialog should close. */
  onConfirm: (password: string) => Promise<boolean>;
  /** Called after the dialog has closed because the input can't be a payment password. */
  onInvalid: () => void;
  onForgetPaymentPassword: () => void;
}

const createControl = () =>
  new AntdFormControl({
    formData: { paymentPassword: '' },
    rules: {
      paymentPassword: [is.required('支付密码不可为空'), is.stringRange(6, 6, '支付密码为6位数字')],
    },
  });

/** Asks for the payment password before a withdrawal. Returns a handle that can close the dialog. */
export function showPaymentDialog({
  onConfirm,
  onInvalid,
  onForgetPaymentPassword,
  ...amounts
}: PaymentDialogOptions) {
  // Created per call, so a dialog that is opened again starts with an empty password.
  const control = createControl();
  const confirm = async () => {
    const isDone = await onConfirm(control.formData.paymentPassword);
    // The rejection is what keeps the dialog open after a false answer; a normal return lets it
    // close.
    if (!isDone) throw new CancelledError();
  };
  // Carries the result of the validation from `handler` to `afterClose`, which runs later.
  let isInvalid = false;
  return showDialog({
    closeOnBackKey: true,
    renderContent: ({ hide }) => (
      <View style={styles.content}>
        <Text style={getDialogTitleStyle()}>请输入支付密码</Text>
        <View>
          <AmountRow label="提现金额" amount={amounts.amount} />
          <AmountRow label="服务费" amount={amounts.servicePrice} />
        </View>
        <PasswordBox control={control} onForgotPassword={() => hide(onForgetPaymentPassword)} />
      </View>
    ),
    actions: [
      { name: '取消' },
      {
        name: '确定',
        primary: true,
        handler: () => {
          isInvalid = !control.validateFields();
          // Five characters miss the range of 6 to 6: this yields true, `confirm` is skipped and
          // the dialog closes. With six, `confirm` runs and its promise decides.
          return isInvalid || confirm();
        },
        afterClose: () => isInvalid && onInvalid(),
      },
    ],
  });
}

const AmountRow = ({ label, amount }: { label: string; amount: Fen }) => (
  <View style={styles.sum}>
    <Text style={font.aside}>{label}</Text>
    <Text>¥{amountFormat(amount)}</Text>
  </View>
);

const styles = createStyles({
  content: { gap: space.md, paddingHorizontal: space.md },
  sum: { flexDirection: 'row', justifyContent: 'space-between', paddingVertical: space.xs },
});
