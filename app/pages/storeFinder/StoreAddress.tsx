import { Svg } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { SpecialityStore } from 'app/domain/store';
import { formatDistance, formatStoreAddress, getStorePosition } from 'app/domain/store/storeTexts';
import { View } from 'react-native';

interface StoreAddressProps {
  store: SpecialityStore;
  /** Appends the store's name to the address. */
  showsName?: boolean;
}

/** The store's address and distance, with a link to the map. */
export function StoreAddress({ store, showsName }: StoreAddressProps) {
  const { navigate } = useNavigation();
  const position = getStorePosition(store);
  const address = formatStoreAddress(store);
  return (
    <View style={styles.row}>
      <Svg type="xiangqingDizhi" width={20} height={20} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={font.body}>
          {address}
          {showsName && store.shopName}
        </Text>
        <Text style={font.note}>{formatDistance(store)}</Text>
      </View>
      {position && (
        <TouchableOpacity
          style={styles.map}
          onPress={() => navigate('ShopMap', { shop: { ...position, name: store.shopName ?? '', address } })}
        >
          <Svg type="daohang" width={24} height={24} />
          <Text style={font.small}>查看地图</Text>
        </TouchableOpacity>
      )}
    </View>
  );
}

const styles = createStyles({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.sm, padding: space.md },
  texts: { flex: 1, gap: space.xs },
  map: { width: 72, alignItems: 'center', gap: space.xs },
});
