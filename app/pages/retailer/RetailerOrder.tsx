import type { ScreenProps } from 'app/core/navigation/definePage';
import { useDispatch } from 'app/core/store/hooks';
import type { RetailerOrderQuery } from 'app/domain/retailer';
import { PromoterOrders } from './PromoterOrders';

export type Params = Pick<RetailerOrderQuery, 'filterType' | 'referType'>;

/** The orders that the promoters of the user's shop have referred. */
export default function RetailerOrder({ params }: ScreenProps<Params>) {
  const dispatch = useDispatch();
  return (
    <PromoterOrders
      title="曜推客订单"
      list="retailerOrder"
      fetchOrders={(page) =>
        dispatch({ type: 'retailer/getRetailerOrders', payload: { ...page, ...params } })
      }
      fetchRefunds={(page) =>
        dispatch({ type: 'retailer/getRetailerRefundOrders', payload: { ...page, ...params } })
      }
    />
  );
}
