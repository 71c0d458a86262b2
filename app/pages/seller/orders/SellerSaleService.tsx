import { Toast } from 'app/components/overlay/Toast';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useDispatch } from 'app/core/store/hooks';
import { useMemo } from 'react';
import { RefundFormScreen } from '../../order/SaleService/RefundFormScreen';
import type { RefundFormConfig } from '../../order/SaleService/refundFormConfig';
import type { Params as SaleParams } from '../../order/SaleService/SaleService';

export interface Params extends SaleParams {
  operate: 'returnApply' | 'returnApplyConfirmed';
  /** Called after the request was submitted and the screen has closed. */
  onFinish?: () => unknown;
}

const LINE_ORDER_TYPE = 2;

/** Lets the shop request a refund on behalf of the buyer. */
export default function SellerSaleService({ navigation, params }: ScreenProps<Params>) {
  const { orderId: orderIds, orderType = LINE_ORDER_TYPE, onFinish } = params;
  const dispatch = useDispatch();
  const config = useMemo(
    (): RefundFormConfig => ({
      kindTitle: '退款方式',
      hasInvoice: false,
      getPreview: (type) =>
        dispatch({ type: 'refund/previewSellerRefundOrder', param: { orderIds, orderType, type } }),
      hasCashBack: async () => false,
      submit: (param) => dispatch({ type: 'order/sellerApplyRefund', param }),
      openRefundList: () => navigation.navigate('SellerRefundList'),
      finish(message, seconds) {
        Toast.info(message, seconds);
        navigation.goBack();
        return onFinish?.();
      },
    }),
    [dispatch, navigation, orderIds, orderType, onFinish],
  );
  return <RefundFormScreen title="申请售后" params={params} config={config} />;
}
