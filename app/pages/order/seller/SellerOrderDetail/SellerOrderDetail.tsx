import type { Id } from 'app/core/id';
import type { ScreenProps } from 'app/core/navigation/page';
import { asBackgroundRefresh } from 'app/core/store/account';
import { soldAmountsOf, soldTotalsOf } from 'app/records/sale/amounts';
import { DetailPage, type Reload } from '../../DetailPage';
import { MoneyCard } from '../../MoneyCard';
import { useSoldOrder } from '../useSoldOrder';
import { BuyerCard } from './BuyerCard';
import { NotesCard } from './NotesCard';
import { SoldLinesCard } from './SoldLinesCard';
import { SoldOrderBar } from './SoldOrderBar';
import { SoldPaymentCard } from './SoldPaymentCard';
import { SoldStatusCard } from './SoldStatusCard';

export interface Params {
  orderId: Id;
  /** The order has changed here. */
  onChange?: () => unknown;
}

/** Everything about an order of the user's shop. */
export default function SellerOrderDetail({ params: { orderId, onChange } }: ScreenProps<Params>) {
  const request = useSoldOrder(orderId);
  const change = (reload: Reload) => () => {
    onChange?.();
    return reload();
  };
  return (
    <DetailPage
      title="订单详情"
      request={request}
      cards={(shown, reload) => (
        <>
          <SoldStatusCard order={shown} onTimeOver={() => asBackgroundRefresh(reload)} />
          <BuyerCard order={shown} />
          <SoldLinesCard order={shown} onChange={change(reload)} />
          <MoneyCard amounts={soldAmountsOf(shown)} totals={soldTotalsOf(shown)} />
          <SoldPaymentCard order={shown} />
          <NotesCard order={shown} onChange={change(reload)} />
        </>
      )}
      bar={(shown, reload) => <SoldOrderBar order={shown} onChange={change(reload)} />}
    />
  );
}
