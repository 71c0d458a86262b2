import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import type { ExpressRoute } from 'app/domain/shipment';
import { isBrandLogistics } from 'app/domain/shipment/waybill';
import { RouteStepList } from './RouteStepList';

interface ExpressTrackViewProps {
  express?: ExpressRoute;
  shipmentCorpCode?: string;
  /** Shown instead of the tracking history if the brand delivers the goods itself. */
  remark?: string;
  hideSpread?: boolean;
}

/** The tracking history of one parcel. */
export function ExpressTrackView({ express, shipmentCorpCode, remark, hideSpread }: ExpressTrackViewProps) {
  if (isBrandLogistics(shipmentCorpCode))
    return (
      <Text numberOfLines={0} style={styles.remark}>
        {remark}
      </Text>
    );
  if (!express) return <Text style={font.aside}>{NO_TRACK}</Text>;
  return (
    <>
      <Text style={styles.state}>
        订单状态{'  '}
        {express.state || '无'}
      </Text>
      <RouteStepList steps={express.steps} hideSpread={hideSpread} />
    </>
  );
}

export const NO_TRACK = '抱歉，您还没有物流信息呢~';

const styles = createStyles({
  remark: { ...font.body, lineHeight: 20 },
  state: { ...font.heading, marginBottom: space.md },
});
