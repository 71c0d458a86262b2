import { RetailerOrderItem } from 'app/components/commission/RetailerOrderItem';
import { type Id, sameId } from 'app/core/id';
import type { ScreenProps } from 'app/core/navigation/definePage';
import type { ShareOrder } from 'app/domain/commission';
import { CommissionOrders } from './CommissionOrders';

export interface Params {
  /** Limits the list: 1 this month, 2 last month, 3 not paid out yet. */
  filterType?: Id;
  /** 9 limits the lists to orders that the promoter referred. */
  refererType?: Id;
  orderId?: Id;
  /** 1 opens the refunds tab. */
  currentTab?: Id;
}

const renderRow = (order: ShareOrder, isRefund: boolean) => (
  <RetailerOrderItem order={order} list="relationOrder" isRefund={isRefund} />
);

/** The orders and refunds behind an employee's or a promoter's commissions. */
export default function SalesOrderRelated({ params: { currentTab, ...filters } }: ScreenProps<Params>) {
  return (
    <CommissionOrders
      title="关联订单"
      querys={{ ...filters, init: true }}
      initialTab={sameId(currentTab, 1) ? 1 : 0}
      renderRow={renderRow}
    />
  );
}
