import { Answered } from 'app/components/Answered';
import { Header } from 'app/components/Header';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import type { ScreenProps } from 'app/core/navigation/page';
import { useAsked } from 'app/core/store/hooks';
import type { WaybillQuery } from 'app/records/shipment';
import { carrierName } from 'app/records/shipment/queryChoices';
import { View } from 'react-native';
import { NothingFound, QueriedShipment } from './QueriedShipment';

/** Where the parcel of a waybill is. */
export default function ExpressInfo({
  params: { shipmentCorpCode, shipmentSerialNo },
}: ScreenProps<WaybillQuery>) {
  const question = useAsked({
    type: 'user/getExpressInfo',
    payload: { shipmentCorpCode, shipmentSerialNo },
  });
  return (
    <View style={styles.screen}>
      <Header headerTitle="订单跟踪" />
      <Answered {...question} empty={<NothingFound />}>
        {(shipment) => (
          <QueriedShipment
            shipment={shipment}
            shipmentSerialNo={shipmentSerialNo}
            shipmentCorpName={carrierName(shipmentCorpCode)}
          />
        )}
      </Answered>
    </View>
  );
}

const styles = createStyles({ screen: { flex: 1, backgroundColor: colors.ground } });
