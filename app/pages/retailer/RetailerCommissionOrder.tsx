import { useDispatch } from 'app/core/store/hooks';
import { PromoterOrders } from './PromoterOrders';

/** The orders on which the user's shop itself pays the promoters a commission. */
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
