import { LoadErrorRow } from 'app/components/list/PageFooter';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { useActionRequest } from 'app/core/loading/useActionRequest';
import type { ExpressRoute, WaybillQuery } from 'app/domain/shipment';
import type { ReactNode } from 'react';
import { RouteStepList } from './RouteStepList';

interface WaybillTrackingProps extends WaybillQuery {
  children: (express: ExpressRoute) => ReactNode;
}

/**
 * Loads the history of a tracking number. On errors shows only a row, because other parts of the screen may have
 * loaded.
 */
export function WaybillTracking({ shipmentSerialNo, shipmentCorpCode, children }: WaybillTrackingProps) {
  const request = useActionRequest(
    { type: 'order/getExpressInfo', payload: { shipmentSerialNo, shipmentCorpCode } },
    { refetchOn: 'stale' },
  );
  if (request.error !== undefined) return <LoadErrorRow onRetry={request.refetch} />;
  return (
    <AsyncContent {...request} empty={<RouteStepList steps={[]} />}>
      {children}
    </AsyncContent>
  );
}
