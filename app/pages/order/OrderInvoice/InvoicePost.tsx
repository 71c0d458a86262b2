import type { WaybillQuery } from 'app/records/shipment';
import { DetailCard } from '../DetailCard';
import { ExpressTrackView } from '../tracking/ExpressTrackView';
import { FollowedWaybill } from '../tracking/FollowedWaybill';
import { ShipmentBar } from '../tracking/ShipmentBar';

interface InvoicePostProps extends WaybillQuery {
  shipmentCorpName?: string;
}

/** Where the letter with the invoice is. */
export const InvoicePost = ({ shipmentCorpName, shipmentCorpCode, shipmentSerialNo }: InvoicePostProps) => (
  <DetailCard>
    <ShipmentBar shipmentCorpName={shipmentCorpName} shipmentSerialNo={shipmentSerialNo} />
    <FollowedWaybill shipmentSerialNo={shipmentSerialNo} shipmentCorpCode={shipmentCorpCode}>
      {(express) => !!express.steps?.length && <ExpressTrackView express={express} hideSpread />}
    </FollowedWaybill>
  </DetailCard>
);
