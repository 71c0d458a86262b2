import { Answered } from 'app/components/Answered';
import { FailedRow } from 'app/components/list/PageFooter';
import { useAsked } from 'app/core/store/hooks';
import type { ExpressRoute, WaybillQuery } from 'app/records/shipment';
import type { ReactNode } from 'react';
import { RouteStepList } from './RouteStepList';

interface FollowedWaybillProps extends WaybillQuery {
  children: (express: ExpressRoute) => ReactNode;
}

/** Asks where a waybill is: a card of a screen that holds more than that. */
export function FollowedWaybill({ shipmentSerialNo, shipmentCorpCode, children }: FollowedWaybillProps) {
  const question = useAsked({
    type: 'order/getExpressInfo',
    payload: { shipmentSerialNo, shipmentCorpCode },
  });
  if (question.failure !== undefined) return <FailedRow onRetry={question.askAgain} />;
  return (
    <Answered {...question} empty={<RouteStepList steps={[]} />}>
      {children}
    </Answered>
  );
}
