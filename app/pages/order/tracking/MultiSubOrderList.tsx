import { createRowKeys } from 'app/components/list/createRowKeys';
import { ListFooter } from 'app/components/list/ListFooter';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { OrderButtonRow } from 'app/components/order/OrderButtonRow';
import { Screen } from 'app/components/screen/Screen';
import { useActionRequest } from 'app/core/loading/useActionRequest';
import type { ScreenProps } from 'app/core/navigation/definePage';
import type { PlatformOrderQuery, ShipmentTrack } from 'app/domain/shipment';
import { getCarrierName } from 'app/domain/shipment/queryOptions';
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { DetailCard } from '../DetailCard';
import { ShipmentBar } from './ShipmentBar';
import { NoShipmentFound, ShipmentResult } from './ShipmentResult';

export interface Params extends PlatformOrderQuery {
  /** The result of the search that opened this screen. Shown until this screen has loaded a newer one. */
  found?: ShipmentTrack[];
}

const getWaybill = ({ shipmentSerialNo, shipmentCorpCode }: ShipmentTrack) => ({
  shipmentSerialNo,
  shipmentCorpName: getCarrierName(shipmentCorpCode) ?? '其他',
});

/**
 * Tracks the parcels of an order, which may be from another platform. If there are several, the user selects one first.
 */
export default function MultiSubOrderList({
  navigation,
  params: { platform, orderId, found },
}: ScreenProps<Params>) {
  const request = useActionRequest(
    { type: 'user/getChannelInfo', payload: { platform, orderId } },
    { refetchOn: 'stale' },
  );
  const [selected, setSelected] = useState<ShipmentTrack>();
  const shipmentTracks = request.data ?? found;
  const shipments = shipmentTracks ?? [];
  const isSelected = ({ shipmentSerialNo }: ShipmentTrack) => shipmentSerialNo === selected?.shipmentSerialNo;
  const open = shipments.length === 1 ? shipments[0] : selected && (shipments.find(isSelected) ?? selected);
  const title = open || shipmentTracks?.length === 0 ? '订单跟踪' : '物流查询';
  const back = () => (selected ? setSelected(undefined) : navigation.goBack());
  return (
    <Screen headerTitle={title} onGoBack={back}>
      <AsyncContent {...request} data={shipmentTracks} empty={<NoShipmentFound />}>
        {() =>
          open ? (
            <ShipmentResult shipment={open} {...getWaybill(open)} />
          ) : (
            <ShipmentRows shipments={shipments} onOpen={setSelected} />
          )
        }
      </AsyncContent>
    </Screen>
  );
}

interface ShipmentRowsProps {
  shipments: readonly ShipmentTrack[];
  onOpen: (shipment: ShipmentTrack) => void;
}

function ShipmentRows({ shipments, onOpen }: ShipmentRowsProps) {
  const keys = createRowKeys(shipments, ({ shipmentSerialNo = '' }) => shipmentSerialNo);
  return (
    <ScrollView>
      {shipments.map((shipment, index) => (
        <DetailCard key={keys[index]} itemsPosition="bottom">
          <ShipmentBar {...getWaybill(shipment)} />
          <OrderButtonRow actions={[{ text: '订单跟踪', onPress: () => onOpen(shipment) }]} />
        </DetailCard>
      ))}
      <ListFooter noMore />
    </ScrollView>
  );
}
