import { Toast } from 'app/components/kit/Toast';
import type { ScreenProps } from 'app/core/navigation/page';
import { useDispatch } from 'app/core/store/hooks';
import { useMemo } from 'react';
import type { RefundFormConfig } from '../SaleService/refundFormConfig';
import { SaleScreen } from '../SaleService/SaleScreen';
import type { Params as SaleParams } from '../SaleService/SaleService';

export interface Params extends SaleParams {
  operate: 'returnApply' | 'returnApplyConfirmed';
  /** Called once the request was taken and the screen has closed. */
  onFinish?: () => unknown;
}

const ONE_LINE = 2;

/** The shop asks for money back in the place of its buyer. */
export default function SellerSaleService({ navigation, params }: ScreenProps<Params>) {
  const { orderId: orderIds, orderType = ONE_LINE, onFinish } = params;
  const dispatch = useDispatch();
  const desk = useMemo(
    (): RefundFormConfig => ({
      kindTitle: '退款方式',
      hasInvoice: false,
      getPreview: (type) =>
        dispatch({ type: 'refund/previewSellerRefundOrder', param: { orderIds, orderType, type } }),
      hasCashBack: async () => false,
      apply: (param) => dispatch({ type: 'order/sellerApplyRefund', param }),
      openRequests: () => navigation.navigate('SellerRefundList'),
      end(told, seconds) {
        Toast.info(told, seconds);
        navigation.goBack();
        return onFinish?.();
      },
    }),
    [dispatch, navigation, orderIds, orderType, onFinish],
  );
  return <SaleScreen title="申请售后" params={params} desk={desk} />;
}
