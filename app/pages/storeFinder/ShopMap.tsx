import { Svg } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { MapView } from 'app/components/map/MapView';
import { Screen } from 'app/components/screen/Screen';
import { Popup } from 'app/components/sheet/Popup';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import { useLocation } from 'app/core/device/useLocation';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { images } from 'app/images/index';
import { View } from 'react-native';
import { MapAppSheet } from './MapAppSheet';
import type { MapDestination } from './mapApps';

export interface Params {
  shop: MapDestination;
}

/** A store on a map, with a button to get the route from a map app. */
export default function ShopMap({ params: { shop } }: ScreenProps<Params>) {
  const position = useLocation();
  const { name, address, latitude, longitude } = shop;
  return (
    <Screen isWhite headerTitle={name || '专卖店'}>
      <MapView
        center={shop}
        zoom={16}
        markers={[
          { key: name, latitude, longitude, image: images['shop/shop-marker'], name, showName: true },
        ]}
      />
      <View style={styles.bar}>
        <View style={styles.texts}>
          <Text style={font.title}>{name}</Text>
          <Text style={font.note}>{address}</Text>
        </View>
        <TouchableOpacity
          disabled={!position}
          style={!position && styles.waiting}
          accessibilityLabel="导航"
          onPress={() => Popup.show(<MapAppSheet shop={shop} position={position ?? {}} />)}
        >
          <Svg type="daohang" width={40} height={40} />
        </TouchableOpacity>
      </View>
    </Screen>
  );
}

const styles = createStyles({
  bar: { flexDirection: 'row', alignItems: 'center', gap: space.md, height: 72, paddingHorizontal: space.md },
  texts: { flex: 1, gap: space.xs },
  waiting: { opacity: 0.4 },
});
