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
  const actionName = isCard ? '绑卡' : '开户';
  const refetchAccount = () => {
    dispatch({ type: 'wallet/getWalletAccountStatus' });
    // This was the last step for a new shop, so the rest of the account can be loaded now.
    if (!isCard) dispatch({ type: 'user/getUserInfo' });
  };
  const submitOnce = useSubmitOnce({
    actionName,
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
      const text = `${actionName}成功！`;
      showDialogOrToast(text, () => showCommonDialog({ text, onDismiss: () => navigate('Me') }));
    },
    /** `reason` comes from the payment platform. If it is missing, a general error message is shown. */
    onRejected(reason = NETWORK_ERROR_MESSAGE) {
      showDialogOrToast(reason, () => alert('', reason, [{ text: '确定', type: 'primary' }]));
    },
  };
}

export type AccountVerification = ReturnType<typeof useAccountVerification>;
