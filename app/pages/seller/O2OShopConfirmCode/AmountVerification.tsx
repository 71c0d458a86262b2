import { required } from 'app/components/form/rules';
import { useForm } from 'app/components/form/useForm';
import { Button } from 'app/components/kit/Button';
import { Toast } from 'app/components/overlay/Toast';
import { yuanToFen } from 'app/core/format/money';
import { checkAmount, resendVerificationAmount } from 'app/services/bankVerification';
import { useState } from 'react';
import { AccountVerificationForm, type AccountVerificationValues } from './AccountVerificationForm';
import { type AccountVerification, VERIFIED } from './useAccountVerification';

const FEN_PER_YUAN = 100;

/** Rules for the amount that the payment platform has transferred, which is always less than one yuan. */
const amountRules = [
  required('请输入打款金额'),
  {
    validator: (typed: string) => {
      const amount = yuanToFen(typed) ?? 0;
      return amount > 0 && amount < FEN_PER_YUAN ? undefined : '请输入正确的打款金额';
    },
  },
];

/**
 * Verifies a company's account: the user enters the small amount that was transferred to it. After three wrong amounts,
 * they have to request another transfer.
 */
export function AmountVerification({ submitOnce, onVerified, onRejected }: AccountVerification) {
  const form = useForm<AccountVerificationValues>();
  const [canRequestTransfer, setCanRequestTransfer] = useState(false);

  const check = async (typed: string) => {
    const response = await submitOnce(() => checkAmount(yuanToFen(typed) ?? 0)).catch((error) => {
      setCanRequestTransfer(true);
      throw error;
    });
    if (Number(response?.status) === VERIFIED) return onVerified();
    const isUsedUp = response?.availableVeriCount === 0;
    if (isUsedUp) setCanRequestTransfer(true);
    return onRejected(response?.message ?? (isUsedUp ? '打款金额已连续输错3次，请选择重新打款' : undefined));
  };
  const requestTransfer = async () => {
    await resendVerificationAmount();
    Toast.info('重新打款成功');
    setCanRequestTransfer(false);
  };
  return (
    <AccountVerificationForm
      form={form}
      notice="请输入中金支付有限公司向您提交绑定的银行账户汇入的确认金金额，金额必须准确无误，输入错误3次将无法绑定银行卡。"
      label="确认金额"
      placeholder="请输入打款金额"
      rules={amountRules}
      isAmount
      button={
        canRequestTransfer && (
          <Button type="ghost" size="small" onClick={requestTransfer}>
            重新打款
          </Button>
        )
      }
      onSubmit={check}
    />
  );
}
