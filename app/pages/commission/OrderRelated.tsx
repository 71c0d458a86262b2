import type { Id } from 'app/core/id';
import type { ScreenProps } from 'app/core/navigation/definePage';
import type { ShareOrder } from 'app/domain/commission';
import { CommissionOrders } from './CommissionOrders';
import { OrderRelatedCard } from './OrderRelatedCard';

/** Filters for the lists, as given by the link that opened the screen. */
export type Params = Record<string, Id | undefined>;

const renderRow = (order: ShareOrder) => <OrderRelatedCard order={order} />;

/** An employee's commissions, with the status of each order line. */
export default function OrderRelated({ params }: ScreenProps<Params>) {
  return <CommissionOrders title="佣金管理" querys={params} renderRow={renderRow} />;
}
