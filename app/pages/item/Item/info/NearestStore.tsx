import { Arrow } from 'app/components/kit/Arrow';
import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { eventBus } from 'app/core/eventBus';
import { getShopId, isO2OShopId } from 'app/core/http/shopId';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState, useDispatch, useLoading } from 'app/core/store/hooks';
import { formatDistance } from 'app/domain/store/storeTexts';
import { images } from 'app/images/index';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';

/** Returns the ID of a region's city. The last two digits of a region ID are the district. */
const toCityId = (regionId: number) => Math.trunc(regionId / 100) * 100;

/** Finds the store that is nearest to the user, as soon as the device's location is known. */
function useNearestStore() {
  const dispatch = useDispatch();
  const { regionId, address } = useAppState(({ shop }) => shop);
  const delivery = useRef({ regionId, city: address[1]?.name });
  useEffect(
    () =>
      eventBus.register('location', {
        callback: ({ adcode, city, latitude = null, longitude = null }) => {
          const index = adcode ? { regionId: adcode, city } : delivery.current;
          const payload = {
            cityId: toCityId(Number(index.regionId)),
            cityName: index.city,
            latitude,
            longitude,
            isDetail: 1,
          } as const;
          void dispatch({ type: 'specialityStores/getNearestStores', payload }).catch(() => {});
        },
      }),
    [dispatch],
  );
  return useAppState(({ specialityStores }) => specialityStores.nearestStore);
}

/** Shows the nearest store, where users can see the items. Pressing it lists other stores nearby. */
export function NearestStore() {
  const navigation = useNavigation();
  const store = useNearestStore();
  const isLoading = useLoading('specialityStores/getNearestStores');
  if (isO2OShopId(getShopId()) || (!store && !isLoading)) return null;
  const distance = store && formatDistance(store);
  return (
    <TouchableOpacity style={styles.row} onPress={() => navigation.navigate('NearbyShops')}>
      <Image
        source={store?.doorPhoto ? { uri: store.doorPhoto, notCdn: true } : images['shop/shop-front']}
        resizeMode="cover"
        style={styles.photo}
      />
      <View style={styles.about}>
        <Text allowFontScaling={false} style={font.body}>
          {store?.shopName}
        </Text>
        {distance && <Text style={font.note}>{distance}</Text>}
      </View>
      <Text style={font.note}>更多专卖店</Text>
      <Arrow />
    </TouchableOpacity>
  );
}

const styles = createStyles({
  row: {
    height: 72,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    marginTop: space.sm,
    paddingHorizontal: space.md,
    backgroundColor: colors.white,
  },
  photo: { width: 64, height: 48, borderRadius: theme.radius_sm },
  about: { flex: 1, gap: space.xs },
});
