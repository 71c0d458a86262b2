import { showCommonDialog } from 'app/components/dialog/showCommonDialog';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useGetIsFocused } from 'app/core/navigation/useGetIsFocused';
import { useStore } from 'app/core/store/hooks';

/** Leads to a new card, with what the server knows of the owner by now. Who isn't known yet shows that first. */
export function useOpenAddCard() {
  const { dispatch, getState } = useStore();
  const { navigate } = useNavigation();
  const getIsFocused = useGetIsFocused();
  return async () => {
    const { isOpenAccountSuccess } = await dispatch({ type: 'wallet/getWalletAccountStatus' });
    if (!isOpenAccountSuccess && !getState().user.isO2OShop) {
      if (!getIsFocused()) return;
      showCommonDialog({
        text: '请先实名认证再绑卡！',
        hideIcon: true,
        cancelable: true,
        onConfirm: () => navigate('AuthReal'),
      });
      return;
    }
    const authState = await dispatch({ type: 'auth/getRealNameAuthState' });
    const { userName, credentialNumber, phoneNumber } = authState.quorvelWalletAccountIndividual;
    if (getIsFocused()) await navigate('BankCardEdit', { userName, credentialNumber, phoneNumber });
  };
}
