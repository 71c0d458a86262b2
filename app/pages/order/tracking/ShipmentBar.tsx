import { Svg } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { CopyButton } from 'app/components/order/CopyButton';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import type { ExpressTrack } from 'app/domain/shipment';
import { hasTrackingNumber } from 'app/domain/shipment/waybill';
import { View } from 'react-native';

type ShipmentBarProps = Partial<Pick<ExpressTrack, 'shipmentCorpName' | 'shipmentSerialNo'>>;

/** The carrier and the tracking number of a parcel, with a button to copy the number. */
export const ShipmentBar = ({ shipmentCorpName, shipmentSerialNo }: ShipmentBarProps) => (
  <View style={styles.bar}>
    <Svg type="wuliutubiao" width={20} height={20} />
    <Text numberOfLines={2} style={styles.text}>
      {[shipmentCorpName, hasTrackingNumber(shipmentSerialNo) && shipmentSerialNo].filter(Boolean).join('：')}
    </Text>
    {hasTrackingNumber(shipmentSerialNo) && (
      <CopyButton text={shipmentSerialNo} successMessage={`已复制物流单号${shipmentSerialNo}`} />
    )}
  </View>
);

const styles = createStyles({
  bar: { flexDirection: 'row', alignItems: 'center', gap: space.sm, minHeight: 44 },
  text: { ...font.body, flex: 1 },
});
