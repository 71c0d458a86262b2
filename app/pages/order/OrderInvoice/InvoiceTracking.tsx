import { useAppState } from 'app/core/store/hooks';
import type { WaybillQuery } from 'app/domain/shipment';
import { DetailCard } from '../DetailCard';
import { ExpressTrackView } from '../tracking/ExpressTrackView';
import { ShipmentBar } from '../tracking/ShipmentBar';
import { WaybillTracking } from '../tracking/WaybillTracking';

interface InvoiceTrackingProps extends WaybillQuery {
  shipmentCorpName?: string;
}

/** Tracks the letter in which an invoice was mailed. */
export function InvoiceTracking({
  shipmentCorpName,
  shipmentCorpCode,
  shipmentSerialNo,
}: InvoiceTrackingProps) {
  // Prefer the name from the store, because the previous screen may not have known it yet.
  const carrier = useAppState(({ order }) => order.expressCompaniesMap[shipmentCorpCode]);
  return (
    <DetailCard>
      <ShipmentBar shipmentCorpName={carrier ?? shipmentCorpName} shipmentSerialNo={shipmentSerialNo} />
      <WaybillTracking shipmentSerialNo={shipmentSerialNo} shipmentCorpCode={shipmentCorpCode}>
        {(express) => !!express.steps?.length && <ExpressTrackView express={express} hideSpread />}
      </WaybillTracking>
    </DetailCard>
  );
}
