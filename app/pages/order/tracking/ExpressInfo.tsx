import { AsyncContent } from 'app/components/loading/AsyncContent';
import { Screen } from 'app/components/screen/Screen';
import { useActionRequest } from 'app/core/loading/useActionRequest';
import type { ScreenProps } from 'app/core/navigation/definePage';
import type { ShipmentTrack, WaybillQuery } from 'app/domain/shipment';
import { getCarrierName } from 'app/domain/shipment/queryOptions';
import { NoShipmentFound, ShipmentResult } from './ShipmentResult';

export interface Params extends WaybillQuery {
  /** The result of the search that opened this screen. Shown until this screen has loaded a newer one. */
  found?: ShipmentTrack;
}

/** Tracks the parcel with a tracking number. */
export default function ExpressInfo({
  params: { shipmentCorpCode, shipmentSerialNo, found },
}: ScreenProps<Params>) {
  const request = useActionRequest(
    { type: 'user/getExpressInfo', payload: { shipmentCorpCode, shipmentSerialNo } },
    { refetchOn: 'stale' },
  );
  return (
    <Screen headerTitle="订单跟踪">
      <AsyncContent {...request} data={request.data ?? found} empty={<NoShipmentFound />}>
        {(shipment) => (
          <ShipmentResult
            shipment={shipment}
            shipmentSerialNo={shipmentSerialNo}
            shipmentCorpName={getCarrierName(shipmentCorpCode)}
          />
        )}
      </AsyncContent>
    </Screen>
  );
}
