import { AsyncContent } from 'app/components/AsyncContent';
import { FailedRow } from 'app/components/list/PageFooter';
import { useLiveRequest } from 'app/core/store/useLiveRequest';
import type { ExpressRoute, WaybillQuery } from 'app/records/shipment';
import type { ReactNode } from 'react';
import { RouteStepList } from './RouteStepList';

interface FollowedWaybillProps extends WaybillQuery {
  children: (express: ExpressRoute) => ReactNode;
}

/** Asks where a waybill is: a card of a screen that holds more than that. */
export function FollowedWaybill({ shipmentSerialNo, shipmentCorpCode, children }: FollowedWaybillProps) {
  const request = useLiveRequest({
    type: 'order/getExpressInfo',
    payload: { shipmentSerialNo, shipmentCorpCode },
  });
  if (request.error !== undefined) return <FailedRow onRetry={request.refetch} />;
  return (
    <AsyncContent {...request} empty={<RouteStepList steps={[]} />}>
      {children}
    </AsyncContent>
  );
}
