import type { Id } from 'app/core/id';
import type { ScreenProps } from 'app/core/navigation/definePage';
import type { ShareOrder } from 'app/domain/commission';
import { CommissionOrders } from './CommissionOrders';
import { OrderRelatedCard } from './OrderRelatedCard';

/** Whatever the link that opens it says narrows the lists. */
export type Params = Record<string, Id | undefined>;

const renderRow = (order: ShareOrder) => <OrderRelatedCard order={order} />;

/** An employee's commissions, line by line. */
export default function OrderRelated({ params }: ScreenProps<Params>) {
  return <CommissionOrders title="佣金管理" querys={params} renderRow={renderRow} />;
}
