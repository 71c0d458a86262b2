import { OrderButtonRow } from 'app/components/order/OrderButtonRow';
import { OrderDetailItem } from 'app/components/order/OrderDetailItem';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { getCompanionType, getOrderLines } from 'app/domain/order/lines';
import type { SellerLine, SellerOrder } from 'app/domain/sellerOrder';
import { getSellerLineOperations } from 'app/domain/sellerOrder/operations';
import { View } from 'react-native';
import { DetailCard } from '../../../order/DetailCard';

interface SellerLinesCardProps {
  order: SellerOrder;
  onChange: () => unknown;
}

/** The items of the order. Gifts and warranties can be returned here, all other items in the order list. */
export function SellerLinesCard({ order, onChange }: SellerLinesCardProps) {
  const { navigate } = useNavigation();
  const startAfterSale = ({ skuOrder: { id: orderId }, sku: { id: skuId, itemId } }: SellerLine) =>
    navigate('SellerSaleService', { skuId, itemId, orderId, operate: 'returnApply', onFinish: onChange });
  return (
    <DetailCard itemsPosition="both">
      {getOrderLines(order).map((entry) => (
        <View key={entry.skuOrder.id}>
          <OrderDetailItem skuOrder={entry.skuOrder} />
          {canReturnSeparately(entry) && (
            <OrderButtonRow actions={[{ text: '发起售后', onPress: () => startAfterSale(entry) }]} />
          )}
        </View>
      ))}
    </DetailCard>
  );
}

const canReturnSeparately = (entry: SellerLine) =>
  getCompanionType(entry.skuOrder) !== undefined &&
  getSellerLineOperations(entry).some(
    ({ name }) => name === 'returnApply' || name === 'returnApplyConfirmed',
  );
