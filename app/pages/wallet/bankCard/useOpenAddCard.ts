import { showCommonDialog } from 'app/components/dialog/showCommonDialog';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useGetIsFocused } from 'app/core/navigation/useGetIsFocused';
import { useStore } from 'app/core/store/hooks';

/**
 * Returns a function that opens the form for a new card with the user's verified identity. Users who aren't verified
 * yet are asked to do that first.
 */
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
