import { AsyncContent } from 'app/components/AsyncContent';
import { ListFooter } from 'app/components/list/ListFooter';
import { rowKeys } from 'app/components/list/rowKeys';
import { OrderButtonRow } from 'app/components/order/OrderButtonRow';
import { Screen } from 'app/components/Screen';
import { useActionRequest } from 'app/core/loading/useActionRequest';
import type { ScreenProps } from 'app/core/navigation/page';
import type { PlatformOrderQuery, ShipmentTrack } from 'app/records/shipment';
import { carrierName } from 'app/records/shipment/queryChoices';
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { DetailCard } from '../DetailCard';
import { NothingFound, QueriedShipment } from './QueriedShipment';
import { ShipmentBar } from './ShipmentBar';

export interface Params extends PlatformOrderQuery {
  /** The answer to the query that led here, shown until a newer one arrives. */
  found?: ShipmentTrack[];
}

const waybillOf = ({ shipmentSerialNo, shipmentCorpCode }: ShipmentTrack) => ({
  shipmentSerialNo,
  shipmentCorpName: carrierName(shipmentCorpCode) ?? '其他',
});

/** The parcels of an order that was bought on any platform. Several stand in a list; each opens in its place. */
export default function MultiSubOrderList({
  navigation,
  params: { platform, orderId, found },
}: ScreenProps<Params>) {
  const request = useActionRequest(
    { type: 'user/getChannelInfo', payload: { platform, orderId } },
    { refetchOn: 'stale' },
  );
  const [chosen, setChosen] = useState<ShipmentTrack>();
  const answer = request.data ?? found;
  const shipments = answer ?? [];
  const isChosen = ({ shipmentSerialNo }: ShipmentTrack) => shipmentSerialNo === chosen?.shipmentSerialNo;
  const open = shipments.length === 1 ? shipments[0] : chosen && (shipments.find(isChosen) ?? chosen);
  const title = open || answer?.length === 0 ? '订单跟踪' : '物流查询';
  const back = () => (chosen ? setChosen(undefined) : navigation.goBack());
  return (
    <Screen headerTitle={title} onGoBack={back}>
      <AsyncContent {...request} data={answer} empty={<NothingFound />}>
        {() =>
          open ? (
            <QueriedShipment shipment={open} {...waybillOf(open)} />
          ) : (
            <ShipmentRows shipments={shipments} onOpen={setChosen} />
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
  const keys = rowKeys(shipments, ({ shipmentSerialNo = '' }) => shipmentSerialNo);
  return (
    <ScrollView>
      {shipments.map((shipment, index) => (
        <DetailCard key={keys[index]} goodsAt="bottom">
          <ShipmentBar {...waybillOf(shipment)} />
          <OrderButtonRow actions={[{ text: '订单跟踪', onPress: () => onOpen(shipment) }]} />
        </DetailCard>
      ))}
      <ListFooter noMore />
    </ScrollView>
  );
}
