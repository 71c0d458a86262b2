import { ScrollView } from 'app/components/kit/ScrollView';
import { Text } from 'app/components/kit/Text';
import { EmptyState } from 'app/components/list/EmptyState';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import type { InstallOrder, ShipmentTrack } from 'app/domain/shipment';
import { View } from 'react-native';
import { DetailCard } from '../DetailCard';
import { InstallOrderCard } from './InstallOrderCard';
import { RouteStepList } from './RouteStepList';
import { ShipmentBar } from './ShipmentBar';
import { TrackingTabs } from './TrackingTabs';

interface ShipmentResultProps {
  shipment: ShipmentTrack;
  shipmentSerialNo?: string;
  shipmentCorpName?: string;
}

/** Search result for a parcel, with its tracking and the installation. */
export const ShipmentResult = ({ shipment, ...waybill }: ShipmentResultProps) => (
  <ScrollView contentContainerStyle={styles.content}>
    <View style={styles.waybill}>
      <ShipmentBar {...waybill} />
    </View>
    <TrackingTabs install={shipment.install && <QueriedInstallView install={shipment.install} />}>
      <QueriedExpressView express={shipment.express} />
    </TrackingTabs>
  </ScrollView>
);

export const NoShipmentFound = () => (
  <EmptyState icon="kongyemianWuliuchaxun" text="抱歉，未查询到该订单的物流信息呢~" />
);

const QueriedExpressView = ({ express }: Pick<ShipmentTrack, 'express'>) =>
  express?.steps?.length ? (
    <DetailCard>
      <RouteStepList steps={express.steps} />
    </DetailCard>
  ) : (
    <NoShipmentFound />
  );

const NO_INSTALLATION = '暂无送装信息';

const QueriedInstallView = ({ install }: { install: readonly InstallOrder[] }) =>
  install.length === 0 ? (
    <EmptyState text={NO_INSTALLATION} />
  ) : (
    install.map((order) => (
      <InstallOrderCard
        key={order.installOrderNo}
        order={order}
        noSteps={<Text style={font.aside}>{NO_INSTALLATION}</Text>}
      />
    ))
  );

const styles = createStyles({
  content: { flexGrow: 1, paddingBottom: space.md },
  waybill: { paddingHorizontal: space.md, paddingVertical: space.xs, backgroundColor: colors.white },
});
