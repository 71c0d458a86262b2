import { copyText } from 'app/components/copyText';
import { Text } from 'app/components/kit/Text';
import { Screen } from 'app/components/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import type { ScreenProps } from 'app/core/navigation/page';
import { hasNumber } from 'app/records/shipment/waybill';
import { ScrollView } from 'react-native';
import { DetailCard } from '../DetailCard';
import { FollowedWaybill } from './FollowedWaybill';
import { RouteStepList } from './RouteStepList';

export interface Params {
  /** One waybill or several of one carrier, joined by commas. */
  shipmentSerialNo: string;
  shipmentCorpCode: string;
  shipmentCorpName?: string;
}

/** Where some waybills are. */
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
      <Text numberOfLines={2} selectable style={styles.head}>
        {shipmentCorpName && `${shipmentCorpName}\u2003`}
        {hasNumber(shipmentSerialNo) && (
          <>
            快递单号:{'\u2003'}
            <Text
              style={font.link}
              onPress={() => copyText(shipmentSerialNo, `已复制快递单号: ${shipmentSerialNo}`)}
            >
              {shipmentSerialNo}
            </Text>
          </>
        )}
      </Text>
      <FollowedWaybill shipmentSerialNo={shipmentSerialNo} shipmentCorpCode={shipmentCorpCode}>
        {({ steps = [] }) => <RouteStepList steps={steps} hideSpread />}
      </FollowedWaybill>
    </DetailCard>
  );
}

const styles = createStyles({
  cards: { paddingBottom: space.md },
  head: { ...font.heading, marginBottom: space.md },
});
