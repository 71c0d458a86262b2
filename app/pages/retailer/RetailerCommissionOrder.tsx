import { useDispatch } from 'app/core/store/hooks';
import { PromoterOrders } from './PromoterOrders';

/** The orders for which the user's shop pays promoters itself. */
export default function RetailerCommissionOrder() {
  const dispatch = useDispatch();
  return (
    <PromoterOrders
      title="支付佣金订单"
      list="payCommissionOrder"
      fetchOrders={(payload) => dispatch({ type: 'retailer/getRetailerCommissionOrders', payload })}
      fetchRefunds={(payload) => dispatch({ type: 'retailer/getRetailerCommissionRefundOrders', payload })}
    />
  );
}
