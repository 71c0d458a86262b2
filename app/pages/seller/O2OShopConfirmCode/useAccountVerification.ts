import { alert } from 'app/components/dialog/alertDialog';
import { showCommonDialog } from 'app/components/dialog/showCommonDialog';
import { useOpenWhenFocused } from 'app/components/dialog/useOpenWhenFocused';
import { useSubmitOnce } from 'app/components/dialog/useSubmitOnce';
import { NETWORK_ERROR_MESSAGE } from 'app/core/http/getErrorMessage';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';

/** The status of a bank account that the payment platform has verified. */
export const VERIFIED = 30;

/** Submits the verification of a bank account once, and shows its result. */
export function useAccountVerification(isCard: boolean) {
  const dispatch = useDispatch();
  const { navigate } = useNavigation();
  const showDialogOrToast = useOpenWhenFocused();
  const act = isCard ? '绑卡' : '开户';
  const refetchAccount = () => {
    dispatch({ type: 'wallet/getWalletAccountStatus' });
    // Nothing stands before the shop any more: its account loads to the end.
    if (!isCard) dispatch({ type: 'user/getUserInfo' });
  };
  const submitOnce = useSubmitOnce({
    actionName: act,
    resultScreen: {
      name: isCard ? '我的银行卡' : '店铺状态',
      open() {
        refetchAccount();
        return navigate(isCard ? 'BankCardList' : 'Me');
      },
    },
  });
  return {
    submitOnce,
    onVerified() {
      refetchAccount();
      const text = `${act}成功！`;
      showDialogOrToast(text, () => showCommonDialog({ text, onDismiss: () => navigate('Me') }));
    },
    /** By default the payment platform didn't say why. */
    onRejected(reason = NETWORK_ERROR_MESSAGE) {
      showDialogOrToast(reason, () => alert('', reason, [{ text: '确定', type: 'primary' }]));
    },
  };
}

export type AccountVerification = ReturnType<typeof useAccountVerification>;
