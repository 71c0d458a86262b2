import { useSubmitOnce } from 'app/components/dialog/useSubmitOnce';
import { Toast } from 'app/components/overlay/Toast';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useGetIsFocused } from 'app/core/navigation/useGetIsFocused';
import { CancelledError } from 'app/core/store/action';
import { useStore } from 'app/core/store/hooks';
import type { BankCard } from 'app/domain/bankCard';
import { getWithdrawalFee, parseWithdrawalAmount, validateWithdrawal } from 'app/domain/wallet/withdrawal';
import { useEffect, useRef } from 'react';
import { promptToSetPassword, showWrongPasswordDialog } from './passwordDialogs';
import { showPaymentDialog } from './showPaymentDialog';

const REOPEN_DELAY_MS = 1000;

/**
 * Returns a function that withdraws an amount in yuan to the card. The user has to enter the payment password each
 * time.
 */
export function useWithdrawal(card: BankCard) {
  const { dispatch, getState } = useStore();
  const { navigate } = useNavigation();
  const getIsFocused = useGetIsFocused();
  const fee = getWithdrawalFee(card);
  /** Closes the password dialog, or cancels the timer that opens it again. Called when the user leaves the screen. */
  const closePrompt = useRef(() => {});
  useEffect(() => () => closePrompt.current(), []);

  const openPasswordReset = () => navigate('AuthPasswordRetrieve');
  const openBills = () => navigate('BillFlow', { kind: 'withdrawal' });
  const submitOnce = useSubmitOnce({
    actionName: '提现',
    resultScreen: { name: '我的账单', open: openBills },
    targetId: '',
  });

  const withdraw = async (yuan: string) => {
    if (!getState().wallet.status.isInitPayPassword)
      return void promptToSetPassword(() => navigate('AuthPasswordInit'));
    // After a withdrawal, the balance is unknown. Load it before the next one.
    if (getState().wallet.amount.usableAmount === undefined)
      await dispatch({ type: 'wallet/getWalletAmount' });
    const problem = validateWithdrawal(yuan, fee, getState().wallet.amount.usableAmount ?? 0);
    if (problem) Toast.info(problem);
    else promptForPassword(yuan);
  };

  const promptForPassword = (yuan: string) => {
    const dialog = showPaymentDialog({
      amount: parseWithdrawalAmount(yuan),
      servicePrice: fee,
      // The error has already been shown, and nothing was paid. Keep the dialog open, so that the user can try again.
      onConfirm: (password) => payOut(yuan, password).catch(() => false),
      onInvalid: () => {
        const timer = setTimeout(() => getIsFocused() && promptForPassword(yuan), REOPEN_DELAY_MS);
        closePrompt.current = () => clearTimeout(timer);
      },
      onForgetPaymentPassword: openPasswordReset,
    });
    closePrompt.current = dialog.close;
  };

  /** Resolves to whether the password dialog should close. */
  const payOut = async (yuan: string, password: string) => {
    const { isCorrect, message } = await dispatch({ type: 'wallet/checkPaymentPassword', password });
    if (!isCorrect) {
      showWrongPasswordDialog(message, { resetPassword: openPasswordReset, tryAgain: () => withdraw(yuan) });
      return true;
    }
    const send = () => dispatch({ type: 'wallet/withdrawal', amount: parseWithdrawalAmount(yuan) });
    const payout = await submitOnce(send).catch((error) => {
      if (!(error instanceof CancelledError)) throw error;
    });
    // The outcome is unknown, which `submitOnce` has already told the user.
    if (!payout) return true;
    Toast.info(payout.isPaid ? '提现成功' : payout.message || '提现失败');
    return payout.isPaid;
  };

  return withdraw;
}
