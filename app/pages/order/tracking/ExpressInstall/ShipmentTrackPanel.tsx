import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { isSet } from 'app/core/parse';
import type { Shipment } from 'app/domain/shipment';
import { View } from 'react-native';
import { ExpressTrackView } from '../ExpressTrackView';
import { ShipmentBar } from '../ShipmentBar';
import { TrackingTabs } from '../TrackingTabs';
import { InstallTrackView } from './InstallTrackView';

/** A shipment with the history of its parcels and, if there is one, the installation. */
export function ShipmentTrackPanel({ shipment }: { shipment: Shipment }) {
  const { expressTracks = [], installInfoTracks, extra = {} } = shipment;
  const [first = shipment, ...others] = expressTracks;
  const { remark } = extra;
  return (
    <View>
      {!!first.shipmentSerialNo && <ShipmentBar {...first} />}
      <TrackingTabs
        install={isSet(extra.installInfo) ? <InstallTrackView install={installInfoTracks} /> : undefined}
      >
        <ExpressTrackView
          express={expressTracks[0]}
          shipmentCorpCode={first.shipmentCorpCode}
          remark={remark}
        />
        {others.map((track) => (
          <View key={track.shipmentSerialNo} style={styles.other}>
            <ShipmentBar {...track} />
            <ExpressTrackView express={track} shipmentCorpCode={track.shipmentCorpCode} remark={remark} />
          </View>
        ))}
      </TrackingTabs>
    </View>
  );
}

const styles = createStyles({
  other: { marginTop: space.md, borderTopWidth: 1, borderTopColor: colors.line },
});
