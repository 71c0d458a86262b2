import { toastAndWait } from 'app/components/overlay/Toast';
import { resetTo } from 'app/core/navigation/actions';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';
import { useMemo } from 'react';
import type { RefundFormConfig } from './refundFormConfig';
import type { Params } from './SaleService';

export function useBuyerRefundConfig({ operate, orderId, orderType }: Params): RefundFormConfig {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  return useMemo(
    () => ({
      kindTitle: '退款类型',
      hasInvoice: true,
      getPreview: (type) => dispatch({ type: 'order/getRefundPreview', param: { orderId, orderType, type } }),
      hasCashBack: async () =>
        operate !== 'refundApply' &&
        dispatch({ type: 'order/getCommentRefundApplyStatus', payload: { skuOrderId: orderId } }),
      submit: (param) => dispatch({ type: 'order/applyRefund', param }),
      openRefundList: () =>
        navigation.navigate('RefundList', { orderId, orderLevel: Number(orderType) === 1 ? 1 : 2 }),
      async finish(message, seconds) {
        // Wait until the toast has disappeared. The form stays locked until then, so it can't be submitted twice.
        await toastAndWait('info', message, seconds);
        return navigation.dispatch(
          resetTo({
            routeName: 'OrderList',
            params: { activeTabIndex: '0', backRoute: { routeName: 'Me' } },
          }),
        );
      },
    }),
    [dispatch, navigation, operate, orderId, orderType],
  );
}
