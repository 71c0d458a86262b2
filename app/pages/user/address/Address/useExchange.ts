import { tellUnknown } from 'app/components/dialog/tellUnknown';
import { Toast } from 'app/components/kit/Toast';
import type { Id } from 'app/core/id';
import { resetTo } from 'app/core/navigation/actions';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';
import { useIsOpen } from 'app/core/useIsOpen';

const exchangeList = {
  routeName: 'IntegralExchange',
  params: { activeTabIndex: '0', backRoute: { routeName: 'Home' } },
} as const;

/** Places the exchange for points; until the person has seen its end no second one is placed. */
export function useExchange(params: object) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const isOpen = useIsOpen();
  return async (receiverInfoId: Id | undefined) => {
    if (!receiverInfoId) return Toast.info('请选中一个地址', 2);
    const isPlaced = await dispatch({
      type: 'order/createExchangeOrder',
      params: { ...params, receiverInfoId },
    });
    const openList = () => navigation.dispatch(resetTo(exchangeList));
    if (!isPlaced)
      return tellUnknown({
        text: '兑换结果未知',
        errorText: '兑换可能已经成功。请先查看兑换记录，不要重复兑换。',
        confirmText: '查看记录',
        onConfirm: openList,
      });
    await new Promise<void>((resolve) => Toast.success('兑换成功', 3, resolve));
    return isOpen() && openList();
  };
}
