import { ScrollView } from 'app/components/kit/ScrollView';
import { Text } from 'app/components/kit/Text';
import { createRowKeys } from 'app/components/list/createRowKeys';
import { EmptyState } from 'app/components/list/EmptyState';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { OrderDetailItem } from 'app/components/order/OrderDetailItem';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import type { Id } from 'app/core/id';
import { useActionRequest } from 'app/core/loading/useActionRequest';
import type { ScreenProps } from 'app/core/navigation/definePage';
import type { ShipmentGroup } from 'app/domain/shipment/groups';
import { View } from 'react-native';
import { DetailCard } from '../../DetailCard';
import { NO_TRACK } from '../ExpressTrackView';
import { ShipmentTrackPanel } from './ShipmentTrackPanel';

export interface Params {
  shopOrderId: Id;
}

/** Tracks all parcels and installations of an order. */
export default function ExpressInstall({ params: { shopOrderId } }: ScreenProps<Params>) {
  const request = useActionRequest(
    { type: 'order/getOrderExpressInstallDetail', payload: { orderId: shopOrderId } },
    { refetchOn: 'stale' },
  );
  return (
    <Screen headerTitle="订单跟踪">
      <AsyncContent {...request} empty={<EmptyState icon="kongyemianWuliuchaxun" text={NO_TRACK} />}>
        {(groups) => <GroupCards groups={groups} />}
      </AsyncContent>
    </Screen>
  );
}

function GroupCards({ groups }: { groups: readonly ShipmentGroup[] }) {
  const keys = createRowKeys(
    groups,
    ({ shipments, skuOrders }) => `${shipments[0]?.shipmentSerialNo} ${skuOrders[0].skuOrder.id}`,
  );
  return (
    <ScrollView contentContainerStyle={styles.cards}>
      {groups.map((group, index) => (
        <GroupCard key={keys[index]} {...group} />
      ))}
    </ScrollView>
  );
}

const GroupCard = ({ shipments, skuOrders, source }: ShipmentGroup) => (
  <DetailCard itemsPosition="top">
    {skuOrders.map(({ skuOrder, quantity }) => (
      <OrderDetailItem key={skuOrder.id} skuOrder={skuOrder} quantity={quantity} />
    ))}
    <View style={styles.tracks}>
      {source === 2 ? (
        <Text style={font.aside}>该商品由商家自行配送</Text>
      ) : (
        shipments.map((shipment) => (
          <ShipmentTrackPanel key={shipment.shipmentSerialNo} shipment={shipment} />
        ))
      )}
      {source === 1 && shipments.length === 0 && <Text style={font.aside}>{NO_TRACK}</Text>}
    </View>
  </DetailCard>
);

const styles = createStyles({
  cards: { paddingBottom: space.md },
  tracks: { gap: space.md, paddingTop: space.md, borderTopWidth: 1, borderTopColor: colors.line },
});
