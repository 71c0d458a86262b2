import { RetailerOrderItem } from 'app/components/commission/RetailerOrderItem';
import { type Id, sameId } from 'app/core/id';
import type { ScreenProps } from 'app/core/navigation/definePage';
import type { ShareOrder } from 'app/domain/commission';
import { CommissionOrders } from './CommissionOrders';

export interface Params {
  /** Limits the list to this month (1), last month (2) or commissions that aren't paid out yet (3). */
  filterType?: Id;
  /** 9 limits the lists to orders that the promoter referred. */
  refererType?: Id;
  orderId?: Id;
  /** The tab to open first; 1 is the refunds tab. */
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
