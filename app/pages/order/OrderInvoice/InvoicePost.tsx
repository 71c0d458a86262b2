import { Answered } from 'app/components/Answered';
import { useDispatch } from 'app/core/store/hooks';
import { useAnswer } from 'app/core/useAnswer';
import type { WaybillQuery } from 'app/records/shipment';
import { useCallback } from 'react';
import { DetailCard } from '../OrderDetail/DetailCard';
import { ExpressTrackView } from '../tracking/ExpressTrackView';
import { ShipmentBar } from '../tracking/ShipmentBar';

interface InvoicePostProps extends WaybillQuery {
  shipmentCorpName?: string;
}

/** Where the letter with the invoice is. */
export function InvoicePost({ shipmentCorpName, shipmentCorpCode, shipmentSerialNo }: InvoicePostProps) {
  const dispatch = useDispatch();
  const ask = useCallback(
    () => dispatch({ type: 'order/getExpressInfo', payload: { shipmentCorpCode, shipmentSerialNo } }),
    [dispatch, shipmentCorpCode, shipmentSerialNo],
  );
  return (
    <DetailCard>
      <ShipmentBar shipmentCorpName={shipmentCorpName} shipmentSerialNo={shipmentSerialNo} />
      <Answered {...useAnswer(ask)} empty={null}>
        {(express) => !!express.steps?.length && <ExpressTrackView express={express} hideSpread />}
      </Answered>
    </DetailCard>
  );
}
