import { AddressPopup } from 'app/components/address/AddressPopup/AddressPopup';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { DelayedSpinner } from 'app/components/loading/DelayedSpinner';
import { MapView } from 'app/components/map/MapView';
import type { Coordinates } from 'app/components/map/mercator';
import { Popup } from 'app/components/sheet/Popup';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import type { ScreenProps } from 'app/core/navigation/definePage';
import type { SpecialityStore } from 'app/domain/store';
import { getStorePosition } from 'app/domain/store/storeTexts';
import { type ImageName, images } from 'app/images/index';
import { useRef, useState } from 'react';
import { FlatList, View } from 'react-native';
import { NoStores } from '../NoStores';
import { removeCitySuffix, type StoreCity, useCityName, useStoreCity } from '../useStoreCity';
import { useStores } from '../useStores';
import { NumberedStore } from './NumberedStore';
import { StoreSearchBar } from './StoreSearchBar';

export type Params = Partial<StoreCity>;

const QINGDAO = { latitude: 36.07, longitude: 120.38 };
const MAX_MARKERS = 10;
const ZOOM = 12;

/** The stores of a city on a map and in a list. */
export default function NearbyShops({ navigation, params }: ScreenProps<Params>) {
  const currentCity = useStoreCity(params);
  const [selectedCity, setSelectedCity] = useState<StoreCity>();
  const [typed, setTyped] = useState('');
  const city = selectedCity ?? currentCity;
  const request = useStores(city, typed);
  const stores = request.data ?? [];
  const center = useRef<Coordinates>(undefined);
  /**
   * Show the map only after the stores have loaded, so that it doesn't show another place first. If there are none, it
   * keeps its position.
   */
  const hasLoaded = city !== undefined && !request.isLoading;
  center.current =
    (stores[0] && getStorePosition(stores[0])) ??
    center.current ??
    (hasLoaded ? (getStorePosition(city) ?? QINGDAO) : undefined);

  const open = ({ outerId = '' }: SpecialityStore) => navigation.navigate('ShopDetail', { ...city, outerId });
  const chooseCity = () =>
    Popup.show(
      <AddressPopup
        title="选择城市"
        showLocationCity
        locationCity={currentCity?.cityName}
        returnCityInfo={(names, ids) => {
          const [cityId, name] = [ids.at(-1), names.at(-1)];
          if (!cityId) return;
          setTyped('');
          setSelectedCity({ ...currentCity, cityId, cityName: removeCitySuffix(name) });
        }}
      />,
    );
  return (
    <View style={styles.screen}>
      <StoreSearchBar
        cityName={useCityName(city)}
        onCityPress={chooseCity}
        value={typed}
        onChangeText={setTyped}
      />
      {center.current ? (
        <MapView
          center={center.current}
          zoom={ZOOM}
          markers={stores.slice(0, MAX_MARKERS).flatMap((store, index) => {
            const position = getStorePosition(store);
            if (!position) return [];
            const { outerId: key = `${index}`, name = '' } = store;
            const image = images[`shop/marker-${index + 1}` as ImageName];
            return [{ ...position, key, name, image, onPress: () => open(store) }];
          })}
        />
      ) : (
        <View style={styles.mapPlaceholder} />
      )}
      <View style={styles.list}>
        {city ? (
          <AsyncContent {...request} empty={<NoStores />}>
            {() => (
              <FlatList
                data={stores}
                keyboardShouldPersistTaps="handled"
                windowSize={5}
                keyExtractor={({ outerId }, position) => outerId ?? `${position}`}
                renderItem={({ item: store, index }) => (
                  <NumberedStore store={store} number={index + 1} onPress={() => open(store)} />
                )}
              />
            )}
          </AsyncContent>
        ) : (
          <DelayedSpinner />
        )}
      </View>
    </View>
  );
}

const styles = createStyles({
  screen: { flex: 1, backgroundColor: colors.white },
  mapPlaceholder: { flex: 1, backgroundColor: colors.line },
  list: { height: 308 },
});
