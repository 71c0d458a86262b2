import { useAppState } from 'app/core/store/hooks';
import type { WaybillQuery } from 'app/records/shipment';
import { DetailCard } from '../DetailCard';
import { ExpressTrackView } from '../tracking/ExpressTrackView';
import { FollowedWaybill } from '../tracking/FollowedWaybill';
import { ShipmentBar } from '../tracking/ShipmentBar';

interface InvoicePostProps extends WaybillQuery {
  shipmentCorpName?: string;
}

/** Where the letter with the invoice is. */
export function InvoicePost({ shipmentCorpName, shipmentCorpCode, shipmentSerialNo }: InvoicePostProps) {
  // The previous screen may not have known the carriers yet. They are loaded together with the order.
  const carrier = useAppState(({ order }) => order.expressCompaniesMap[shipmentCorpCode]);
  return (
    <DetailCard>
      <ShipmentBar shipmentCorpName={carrier ?? shipmentCorpName} shipmentSerialNo={shipmentSerialNo} />
      <FollowedWaybill shipmentSerialNo={shipmentSerialNo} shipmentCorpCode={shipmentCorpCode}>
        {(express) => !!express.steps?.length && <ExpressTrackView express={express} hideSpread />}
      </FollowedWaybill>
    </DetailCard>
  );
}
