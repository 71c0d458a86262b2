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

/** Withdraws an amount in yuan to a card: once for each time that the payment password is typed. */
export function useWithdrawal(card: BankCard) {
  const { dispatch, getState } = useStore();
  const { navigate } = useNavigation();
  const getIsFocused = useGetIsFocused();
  const fee = getWithdrawalFee(card);
  /** The dialog that asks for the password, or the pause before the next one, goes with the screen. */
  const closePrompt = useRef(() => {});
  useEffect(() => () => closePrompt.current(), []);

  const retrieve = () => navigate('AuthPasswordRetrieve');
  const openBills = () => navigate('BillFlow', { kind: 'withdrawal' });
  const submitOnce = useSubmitOnce({
    actionName: '提现',
    resultScreen: { name: '我的账单', open: openBills },
    targetId: '',
  });

  const withdraw = async (yuan: string) => {
    if (!getState().wallet.status.isInitPayPassword)
      return void promptToSetPassword(() => navigate('AuthPasswordInit'));
    // After a withdrawal no other one begins before the server has told what is left.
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
      // What failed has been told, and nothing was paid: the dialog stays for another try.
      onConfirm: (password) => payOut(yuan, password).catch(() => false),
      onInvalid: () => {
        const timer = setTimeout(() => getIsFocused() && promptForPassword(yuan), REOPEN_DELAY_MS);
        closePrompt.current = () => clearTimeout(timer);
      },
      onForgetPaymentPassword: retrieve,
    });
    closePrompt.current = dialog.close;
  };

  /** Answers whether the password has done its work. */
  const payOut = async (yuan: string, password: string) => {
    const { isCorrect, message } = await dispatch({ type: 'wallet/checkPaymentPassword', password });
    if (!isCorrect) {
      showWrongPasswordDialog(message, { resetPassword: retrieve, tryAgain: () => withdraw(yuan) });
      return true;
    }
    const send = () => dispatch({ type: 'wallet/withdrawal', amount: parseWithdrawalAmount(yuan) });
    const payout = await submitOnce(send).catch((error) => {
      if (!(error instanceof CancelledError)) throw error;
    });
    // That nobody knows has been told.
    if (!payout) return true;
    Toast.info(payout.isPaid ? '提现成功' : payout.message || '提现失败');
    return payout.isPaid;
  };

  return withdraw;
}
