import { useSubmitOnce } from 'app/components/dialog/useSubmitOnce';
import { Toast, toastAndWait } from 'app/components/kit/Toast';
import { NETWORK_TEXT } from 'app/core/http/errorMessageOf';
import type { Id } from 'app/core/id';
import { resetTo } from 'app/core/navigation/actions';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';
import { useIsMounted } from 'app/core/useIsMounted';

const exchangeList = {
  routeName: 'IntegralExchange',
  params: { activeTabIndex: '0', backRoute: { routeName: 'Home' } },
} as const;

/** Places the exchange for points; until the person has seen its end no second one is placed. */
export function useExchange(params: { skuId?: Id }) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const isOpen = useIsMounted();
  const openList = () => navigation.dispatch(resetTo(exchangeList));
  const once = useSubmitOnce({ act: '兑换', place: { name: '兑换记录', open: openList }, to: params.skuId });
  return async (receiverInfoId: Id | undefined) => {
    if (!receiverInfoId) return Toast.info('请选中一个地址', 2);
    const isPlaced = await once(() =>
      dispatch({ type: 'order/createExchangeOrder', params: { ...params, receiverInfoId } }),
    );
    if (!isPlaced) return Toast.info(NETWORK_TEXT);
    if (!isOpen()) return undefined;
    await toastAndWait('success', '兑换成功', 3);
    return isOpen() && openList();
  };
}
