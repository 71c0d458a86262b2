import { useSubmitOnce } from 'app/components/dialog/useSubmitOnce';
import { Toast, toastAndWait } from 'app/components/overlay/Toast';
import { NETWORK_ERROR_MESSAGE } from 'app/core/http/getErrorMessage';
import type { Id } from 'app/core/id';
import { resetTo } from 'app/core/navigation/actions';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';
import { useIsMounted } from 'app/core/useIsMounted';

const EXCHANGE_RECORDS_ROUTE = {
  routeName: 'IntegralExchange',
  params: { activeTabIndex: '0', backRoute: { routeName: 'Home' } },
} as const;

/**
 * Exchanges points for an item. If the outcome is unknown, the user has to check the exchange records before trying
 * again.
 */
export function useExchangePoints(params: { skuId?: Id }) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const isMounted = useIsMounted();
  const openList = () => navigation.dispatch(resetTo(EXCHANGE_RECORDS_ROUTE));
  const submitOnce = useSubmitOnce({
    actionName: '兑换',
    resultScreen: { name: '兑换记录', open: openList },
    targetId: params.skuId,
  });
  return async (receiverInfoId: Id | undefined) => {
    if (!receiverInfoId) return Toast.info('请选中一个地址', 2);
    const isPlaced = await submitOnce(() =>
      dispatch({ type: 'order/createExchangeOrder', params: { ...params, receiverInfoId } }),
    );
    if (!isPlaced) return Toast.info(NETWORK_ERROR_MESSAGE);
    if (!isMounted()) return undefined;
    await toastAndWait('success', '兑换成功', 3);
    return isMounted() && openList();
  };
}
