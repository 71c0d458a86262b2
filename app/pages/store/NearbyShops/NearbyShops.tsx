import { AsyncContent } from 'app/components/AsyncContent';
import { DelayedSpinner } from 'app/components/kit/DelayedSpinner';
import { Popup } from 'app/components/kit/Popup';
import { MapView } from 'app/components/map/MapView';
import type { Place } from 'app/components/map/mercator';
import { AddressPopup } from 'app/components/popups/AddressPopup/AddressPopup';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import type { ScreenProps } from 'app/core/navigation/page';
import { type ImageName, images } from 'app/images';
import type { SpecialityStore } from 'app/records/store';
import { placeOfStore } from 'app/records/store/storeTexts';
import { useRef, useState } from 'react';
import { FlatList, View } from 'react-native';
import { NoStores } from '../NoStores';
import { type StoreCity, shortCityName, useCityName, useStoreCity } from '../useStoreCity';
import { useStores } from '../useStores';
import { NumberedStore } from './NumberedStore';
import { StoreSearchBar } from './StoreSearchBar';

export type Params = Partial<StoreCity>;

const QINGDAO = { latitude: 36.07, longitude: 120.38 };
const MOST_MARKERS = 10;
const ZOOM = 12;

/** The stores of a city on a map and in a list. */
export default function NearbyShops({ navigation, params }: ScreenProps<Params>) {
  const located = useStoreCity(params);
  const [chosen, setChosen] = useState<StoreCity>();
  const [typed, setTyped] = useState('');
  const city = chosen ?? located;
  const request = useStores(city, typed);
  const stores = request.data ?? [];
  const centre = useRef<Place>(undefined);
  /** The map comes with the stores, so that it shows no other place first. Without any it stays where it is. */
  const isFound = city !== undefined && !request.isLoading;
  centre.current =
    (stores[0] && placeOfStore(stores[0])) ??
    centre.current ??
    (isFound ? (placeOfStore(city) ?? QINGDAO) : undefined);

  const open = ({ outerId = '' }: SpecialityStore) => navigation.navigate('ShopDetail', { ...city, outerId });
  const chooseCity = () =>
    Popup.show(
      <AddressPopup
        title="选择城市"
        showLocationCity
        locationCity={located?.cityName}
        returnCityInfo={(names, ids) => {
          const [cityId, name] = [ids.at(-1), names.at(-1)];
          if (!cityId) return;
          setTyped('');
          setChosen({ ...located, cityId, cityName: shortCityName(name) });
        }}
      />,
    );
  return (
    <View style={styles.screen}>
      <StoreSearchBar cityName={useCityName(city)} onCityPress={chooseCity} typed={typed} onType={setTyped} />
      {centre.current ? (
        <MapView
          center={centre.current}
          zoom={ZOOM}
          markers={stores.slice(0, MOST_MARKERS).flatMap((store, index) => {
            const place = placeOfStore(store);
            if (!place) return [];
            const { outerId: key = `${index}`, name = '' } = store;
            const picture = images[`shop/marker-${index + 1}` as ImageName];
            return [{ ...place, key, name, picture, onPress: () => open(store) }];
          })}
        />
      ) : (
        <View style={styles.mapToCome} />
      )}
      <View style={styles.list}>
        {city ? (
          <AsyncContent {...request} empty={<NoStores />}>
            {() => (
              <FlatList
                data={stores}
                keyboardShouldPersistTaps="handled"
                windowSize={5}
                keyExtractor={({ outerId }, place) => outerId ?? `${place}`}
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
  mapToCome: { flex: 1, backgroundColor: colors.line },
  list: { height: 308 },
});
