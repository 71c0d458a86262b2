import { OrderButtonRow } from 'app/components/order/OrderButtonRow';
import { OrderDetailItem } from 'app/components/order/OrderDetailItem';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { companionOf, linesOf } from 'app/records/order/lines';
import type { SellerOrder, SoldLine } from 'app/records/sale';
import { sellersLineOperations } from 'app/records/sale/operations';
import { View } from 'react-native';
import { DetailCard } from '../../DetailCard';

interface SoldLinesCardProps {
  order: SellerOrder;
  onChange: () => unknown;
}

/** What was bought. Gifts and warranties go back from here, everything else from the list. */
export function SoldLinesCard({ order, onChange }: SoldLinesCardProps) {
  const { navigate } = useNavigation();
  const startAfterSale = ({ skuOrder: { id: orderId }, sku: { id: skuId, itemId } }: SoldLine) =>
    navigate('SellerSaleService', { skuId, itemId, orderId, operate: 'returnApply', onFinish: onChange });
  return (
    <DetailCard goodsAt="both">
      {linesOf(order).map((entry) => (
        <View key={entry.skuOrder.id}>
          <OrderDetailItem skuOrder={entry.skuOrder} />
          {canGoBackAlone(entry) && (
            <OrderButtonRow actions={[{ text: '发起售后', onPress: () => startAfterSale(entry) }]} />
          )}
        </View>
      ))}
    </DetailCard>
  );
}

const canGoBackAlone = (entry: SoldLine) =>
  companionOf(entry.skuOrder) !== undefined &&
  sellersLineOperations(entry).some(({ name }) => name === 'returnApply' || name === 'returnApplyConfirmed');
