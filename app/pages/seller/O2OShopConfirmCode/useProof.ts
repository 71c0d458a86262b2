import { alert } from 'app/components/dialog/alert';
import { showCommonDialog } from 'app/components/dialog/showCommonDialog';
import { useLateDialog } from 'app/components/dialog/useLateDialog';
import { useSubmitOnce } from 'app/components/dialog/useSubmitOnce';
import { NETWORK_TEXT } from 'app/core/http/errorMessageOf';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';

/** The status of a bank account that the payment platform has verified. */
export const PROVEN = 30;

/** Submits the verification of a bank account once, and shows its result. */
export function useProof(isCard: boolean) {
  const dispatch = useDispatch();
  const { navigate } = useNavigation();
  const tell = useLateDialog();
  const act = isCard ? '绑卡' : '开户';
  const learn = () => {
    dispatch({ type: 'wallet/getWalletAccountStatus' });
    // Nothing stands before the shop any more: its account loads to the end.
    if (!isCard) dispatch({ type: 'user/getUserInfo' });
  };
  const submitOnce = useSubmitOnce({
    act,
    place: {
      name: isCard ? '我的银行卡' : '店铺状态',
      open() {
        learn();
        return navigate(isCard ? 'BankCardList' : 'Me');
      },
    },
  });
  return {
    submitOnce,
    onProven() {
      learn();
      const text = `${act}成功！`;
      tell(text, () => showCommonDialog({ text, onDismiss: () => navigate('Me') }));
    },
    /** By default the payment platform didn't say why. */
    onRefused(reason = NETWORK_TEXT) {
      tell(reason, () => alert('', reason, [{ text: '确定', type: 'primary' }]));
    },
  };
}

export type Proof = ReturnType<typeof useProof>;
