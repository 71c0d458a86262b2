import { showCommonDialog } from 'app/components/dialog/showCommonDialog';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';

/** What the proof of an account leads to. */
export function useProven(isCard: boolean) {
  const dispatch = useDispatch();
  const { navigate } = useNavigation();
  return () => {
    dispatch({ type: 'wallet/getWalletAccountStatus' });
    // Nothing stands before the shop any more: its account loads to the end.
    if (!isCard) dispatch({ type: 'user/getUserInfo' });
    showCommonDialog({ text: isCard ? '绑卡成功！' : '开户成功！', onDismiss: () => navigate('Me') });
  };
}
