import { ScrollView } from 'app/components/kit/ScrollView';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { Screen } from 'app/components/screen/Screen';
import { copyText } from 'app/components/share/copyText';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { hasTrackingNumber } from 'app/domain/shipment/waybill';
import { View } from 'react-native';
import { DetailCard } from '../DetailCard';
import { RouteStepList } from './RouteStepList';
import { WaybillTracking } from './WaybillTracking';

export interface Params {
  /** One or more tracking numbers of the same carrier, joined by commas. */
  shipmentSerialNo: string;
  shipmentCorpCode: string;
  shipmentCorpName?: string;
}

/** Tracks one or more parcels of the same carrier. */
export default function Logistics({ params }: ScreenProps<Params>) {
  const numbers = new Set(String(params.shipmentSerialNo).split(',').filter(Boolean));
  return (
    <Screen headerTitle="物流详情">
      <ScrollView contentContainerStyle={styles.cards}>
        {[...numbers].map((number) => (
          <Waybill key={number} {...params} shipmentSerialNo={number} />
        ))}
      </ScrollView>
    </Screen>
  );
}

function Waybill({ shipmentSerialNo, shipmentCorpCode, shipmentCorpName }: Params) {
  return (
    <DetailCard>
      <View style={styles.head}>
        {!!shipmentCorpName && <Text style={font.heading}>{shipmentCorpName}</Text>}
        {hasTrackingNumber(shipmentSerialNo) && (
          <>
            <Text style={font.heading}>快递单号:</Text>
            <TouchableOpacity
              hitSlop={space.md}
              onPress={() => copyText(shipmentSerialNo, `已复制快递单号: ${shipmentSerialNo}`)}
            >
              <Text selectable style={font.link}>
                {shipmentSerialNo}
              </Text>
            </TouchableOpacity>
          </>
        )}
      </View>
      <WaybillTracking shipmentSerialNo={shipmentSerialNo} shipmentCorpCode={shipmentCorpCode}>
        {({ steps = [] }) => <RouteStepList steps={steps} hideSpread />}
      </WaybillTracking>
    </DetailCard>
  );
}

const styles = createStyles({
  cards: { paddingBottom: space.md },
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: space.md,
    marginBottom: space.md,
  },
});
