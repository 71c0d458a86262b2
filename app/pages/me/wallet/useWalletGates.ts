import { showCommonDialog } from 'app/components/dialog/showCommonDialog';
import { Toast } from 'app/components/kit/Toast';
import { isFailureInSight } from 'app/core/failuresInSight';
import { errorMessageOf } from 'app/core/http/errorMessageOf';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useGetIsFocused } from 'app/core/navigation/useGetIsFocused';
import { useDispatch } from 'app/core/store/hooks';
import { trackLatestRun } from 'app/core/store/responseOrder';
import { useOpenShopInfo } from '../useOpenShopInfo';

const lead = (text: string, onConfirm: () => unknown, confirmText?: string) =>
  showCommonDialog({ text, hideIcon: true, cancelable: true, confirmText, onConfirm });

/** What has to be set up first is asked of the server at each tap: nothing is guessed from an earlier answer. */
export function useWalletGates() {
  const { navigate } = useNavigation();
  const dispatch = useDispatch();
  const isInSight = useGetIsFocused();
  const openShopInfo = useOpenShopInfo();

  const askForStatus = async () => {
    const isNewest = trackLatestRun('wallet gate');
    const status = await dispatch({ type: 'wallet/getWalletAccountStatus' }).catch((failure) => {
      // The app reports no failed load while the screen shows one, but this tap needs an answer of its own.
      if (isInSight() && isFailureInSight()) Toast.info(errorMessageOf(failure));
      throw failure;
    });
    return isNewest() && isInSight() ? status : undefined;
  };
  const proveRealName = () => lead('请先进行实名认证', () => navigate('AuthReal'), '去认证');

  return {
    async withdraw() {
      const status = await askForStatus();
      if (!status) return undefined;
      if (!status.isOpenAccountSuccess) return proveRealName();
      if (!status.isInitPayPassword) return lead('请设置支付密码', () => navigate('AuthPasswordInit'));
      if (status.bankStatus) return navigate('WalletWithdrawal');
      return openShopInfo
        ? lead('请先完善店铺信息', openShopInfo)
        : lead('请先绑定银行卡', () => navigate('BankCardList'));
    },
    async openPayPassword() {
      const status = await askForStatus();
      if (!status) return undefined;
      if (!status.isOpenAccountSuccess) return proveRealName();
      return navigate(status.isInitPayPassword ? 'AuthPassword' : 'AuthPasswordInit');
    },
  };
}
