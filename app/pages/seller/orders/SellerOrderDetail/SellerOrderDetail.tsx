import type { Id } from 'app/core/id';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { asBackgroundRefresh } from 'app/core/store/effectOrigin';
import { getSellerAmounts, getSellerTotals } from 'app/domain/sellerOrder/amounts';
import { AmountsCard } from '../../../order/AmountsCard';
import { DetailPage, type Reload } from '../../../order/DetailPage';
import { useSellerOrder } from '../useSellerOrder';
import { BuyerCard } from './BuyerCard';
import { NotesCard } from './NotesCard';
import { SellerLinesCard } from './SellerLinesCard';
import { SellerOrderBar } from './SellerOrderBar';
import { SellerPaymentCard } from './SellerPaymentCard';
import { SellerStatusCard } from './SellerStatusCard';

export interface Params {
  orderId: Id;
  /** Called when the order has been changed on this screen. */
  onChange?: () => unknown;
}

/** All details of an order from the user's shop. */
export default function SellerOrderDetail({ params: { orderId, onChange } }: ScreenProps<Params>) {
  const request = useSellerOrder(orderId);
  const handleChange = (reload: Reload) => () => {
    onChange?.();
    return reload();
  };
  return (
    <DetailPage
      title="订单详情"
      request={request}
      renderCards={(shown, reload) => (
        <>
          <SellerStatusCard order={shown} onCountdownEnd={() => asBackgroundRefresh(reload)} />
          <BuyerCard order={shown} />
          <SellerLinesCard order={shown} onChange={handleChange(reload)} />
          <AmountsCard amounts={getSellerAmounts(shown)} totals={getSellerTotals(shown)} />
          <SellerPaymentCard order={shown} />
          <NotesCard order={shown} onChange={handleChange(reload)} />
        </>
      )}
      renderActions={(shown, reload) => <SellerOrderBar order={shown} onChange={handleChange(reload)} />}
    />
  );
}
