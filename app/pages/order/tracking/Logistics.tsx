import { Answered } from 'app/components/Answered';
import { Header } from 'app/components/Header';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { copyText } from 'app/core/copyText';
import type { ScreenProps } from 'app/core/navigation/page';
import { useAsked } from 'app/core/store/hooks';
import { hasNumber } from 'app/records/shipment/waybill';
import { ScrollView, View } from 'react-native';
import { DetailCard } from '../OrderDetail/DetailCard';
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
    <View style={styles.screen}>
      <Header headerTitle="物流详情" />
      <ScrollView contentContainerStyle={styles.cards}>
        {[...numbers].map((number) => (
          <Waybill key={number} {...params} shipmentSerialNo={number} />
        ))}
      </ScrollView>
    </View>
  );
}

function Waybill({ shipmentSerialNo, shipmentCorpCode, shipmentCorpName = '' }: Params) {
  const question = useAsked({
    type: 'order/getExpressInfo',
    payload: { shipmentSerialNo, shipmentCorpCode },
  });
  return (
    <DetailCard>
      <Text numberOfLines={2} selectable style={styles.head}>
        {shipmentCorpName}
        {'\u2003'}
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
      <Answered {...question} empty={<RouteStepList steps={[]} />}>
        {({ steps = [] }) => <RouteStepList steps={steps} hideSpread />}
      </Answered>
    </DetailCard>
  );
}

const styles = createStyles({
  screen: { flex: 1, backgroundColor: colors.ground },
  cards: { paddingBottom: space.md },
  head: { ...font.heading, marginBottom: space.md },
});
