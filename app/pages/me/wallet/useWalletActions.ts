import { showCommonDialog } from 'app/components/dialog/showCommonDialog';
import { Toast } from 'app/components/overlay/Toast';
import { getErrorMessage } from 'app/core/http/getErrorMessage';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useGetIsFocused } from 'app/core/navigation/useGetIsFocused';
import { useDispatch } from 'app/core/store/hooks';
import { trackLatestRun } from 'app/core/store/responseOrder';
import { isErrorVisible } from 'app/core/visibleErrors';
import { useOpenShopInfo } from '../useOpenShopInfo';

const showSetupDialog = (text: string, onConfirm: () => unknown, confirmText?: string) =>
  showCommonDialog({ text, hideIcon: true, cancelable: true, confirmText, onConfirm });

/**
 * Returns the actions of the wallet. Each one first requests which setup steps are missing, because an earlier response
 * may be stale.
 */
export function useWalletActions() {
  const { navigate } = useNavigation();
  const dispatch = useDispatch();
  const getIsFocused = useGetIsFocused();
  const openShopInfo = useOpenShopInfo();

  const fetchStatus = async () => {
    const isLatest = trackLatestRun('wallet gate');
    const status = await dispatch({ type: 'wallet/getWalletAccountStatus' }).catch((error) => {
      // The app shows no toast while the screen shows an inline error, but the user should see why this tap did
      // nothing.
      if (getIsFocused() && isErrorVisible()) Toast.info(getErrorMessage(error));
      throw error;
    });
    return isLatest() && getIsFocused() ? status : undefined;
  };
  const promptForRealName = () => showSetupDialog('请先进行实名认证', () => navigate('AuthReal'), '去认证');

  return {
    async withdraw() {
      const status = await fetchStatus();
      if (!status) return undefined;
      if (!status.isOpenAccountSuccess) return promptForRealName();
      if (!status.isInitPayPassword)
        return showSetupDialog('请设置支付密码', () => navigate('AuthPasswordInit'));
      if (status.bankStatus) return navigate('WalletWithdrawal');
      return openShopInfo
        ? showSetupDialog('请先完善店铺信息', openShopInfo)
        : showSetupDialog('请先绑定银行卡', () => navigate('BankCardList'));
    },
    async openPayPassword() {
      const status = await fetchStatus();
      if (!status) return undefined;
      if (!status.isOpenAccountSuccess) return promptForRealName();
      return navigate(status.isInitPayPassword ? 'AuthPassword' : 'AuthPasswordInit');
    },
  };
}
