import { useSubmitOnce } from 'app/components/dialog/useSubmitOnce';
import { Toast } from 'app/components/kit/Toast';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useGetIsFocused } from 'app/core/navigation/useGetIsFocused';
import { CancelledError } from 'app/core/store/action';
import { useStore } from 'app/core/store/hooks';
import type { BankCard } from 'app/records/bankCard';
import { problemOfAmount, withdrawalFee, withdrawnAmount } from 'app/records/wallet/withdrawal';
import { useEffect, useRef } from 'react';
import { askForFirstPassword, tellWrongPassword } from './notices';
import { showPaymentDialog } from './showPaymentDialog';

const PAUSE_MS = 1000;

/** Withdraws an amount in yuan to a card: once for each time that the payment password is typed. */
export function useWithdrawal(card: BankCard) {
  const { dispatch, getState } = useStore();
  const { navigate } = useNavigation();
  const isInSight = useGetIsFocused();
  const fee = withdrawalFee(card);
  /** The dialog that asks for the password, or the pause before the next one, goes with the screen. */
  const stopAsking = useRef(() => {});
  useEffect(() => () => stopAsking.current(), []);

  const retrieve = () => navigate('AuthPasswordRetrieve');
  const openBills = () => navigate('BillFlow', { kind: 'withdrawal' });
  const once = useSubmitOnce({ act: '提现', place: { name: '我的账单', open: openBills }, to: '' });

  const withdraw = async (yuan: string) => {
    if (!getState().wallet.status.isInitPayPassword)
      return void askForFirstPassword(() => navigate('AuthPasswordInit'));
    // After a withdrawal no other one begins before the server has told what is left.
    if (getState().wallet.amount.usableAmount === undefined)
      await dispatch({ type: 'wallet/getWalletAmount' });
    const problem = problemOfAmount(yuan, fee, getState().wallet.amount.usableAmount ?? 0);
    if (problem) Toast.info(problem);
    else askForPassword(yuan);
  };

  const askForPassword = (yuan: string) => {
    const dialog = showPaymentDialog({
      amount: withdrawnAmount(yuan),
      servicePrice: fee,
      // What failed has been told, and nothing was paid: the dialog stays for another try.
      onConfirm: (password) => payOut(yuan, password).catch(() => false),
      onInvalid: () => {
        const timer = setTimeout(() => isInSight() && askForPassword(yuan), PAUSE_MS);
        stopAsking.current = () => clearTimeout(timer);
      },
      onForgetPaymentPassword: retrieve,
    });
    stopAsking.current = dialog.close;
  };

  /** Answers whether the password has done its work. */
  const payOut = async (yuan: string, password: string) => {
    const { isRight, message } = await dispatch({ type: 'wallet/checkPaymentPassword', password });
    if (!isRight) {
      tellWrongPassword(message, { retrieve, tryAgain: () => withdraw(yuan) });
      return true;
    }
    const send = () => dispatch({ type: 'wallet/withdrawal', amount: withdrawnAmount(yuan) });
    const payout = await once(send).catch((failure) => {
      if (!(failure instanceof CancelledError)) throw failure;
    });
    // That nobody knows has been told.
    if (!payout) return true;
    Toast.info(payout.isPaid ? '提现成功' : payout.message || '提现失败');
    return payout.isPaid;
  };

  return withdraw;
}
