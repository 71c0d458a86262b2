import { Arrow } from 'app/components/kit/Arrow';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { DelayedSpinner } from 'app/components/loading/DelayedSpinner';
import { HeaderButton } from 'app/components/screen/HeaderButton';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import type { ScreenProps } from 'app/core/navigation/definePage';
import type { SpecialityStore } from 'app/domain/store';
import { formatDistance, formatStoreAddress } from 'app/domain/store/storeTexts';
import { FlatList, View } from 'react-native';
import { NoStores } from './NoStores';
import { type StoreCity, useCityName, useStoreCity } from './useStoreCity';
import { useStores } from './useStores';

export type Params = Partial<Pick<StoreCity, 'cityId' | 'cityName'>>;

/** The brand's stores in a city, nearest first. */
export default function NearbyStores({ navigation, params }: ScreenProps<Params>) {
  const city = useStoreCity(params);
  const cityName = useCityName(city);
  const request = useStores(city);
  const open = ({ outerId = '' }: SpecialityStore) => navigation.navigate('ShopDetail', { ...city, outerId });
  return (
    <Screen
      headerTitle={cityName}
      rightButton={
        <HeaderButton onPress={() => navigation.navigate('CityList', { cityId: city?.cityId, cityName })}>
          切换
        </HeaderButton>
      }
    >
      {city ? (
        <AsyncContent {...request} empty={<NoStores />}>
          {(stores) => (
            <FlatList
              data={stores}
              windowSize={5}
              keyExtractor={({ outerId }, position) => outerId ?? `${position}`}
              contentContainerStyle={styles.cards}
              renderItem={({ item: store }) => <StoreCard store={store} onPress={() => open(store)} />}
            />
          )}
        </AsyncContent>
      ) : (
        <DelayedSpinner />
      )}
    </Screen>
  );
}

const StoreCard = ({ store, onPress }: { store: SpecialityStore; onPress: () => unknown }) => (
  <TouchableOpacity style={styles.card} onPress={onPress}>
    <View style={styles.line}>
      <Text style={styles.name}>{store.shopName}</Text>
      <Text style={font.note}>{formatDistance(store)}</Text>
    </View>
    <Text numberOfLines={2} style={font.aside}>
      {formatStoreAddress(store)}
    </Text>
    <View style={styles.line}>
      <Text style={font.note}>查看授权</Text>
      <Arrow />
    </View>
  </TouchableOpacity>
);

const styles = createStyles({
  cards: { paddingTop: space.md, paddingHorizontal: space.md },
  card: {
    gap: space.sm,
    marginBottom: space.md,
    padding: space.md,
    borderRadius: theme.radius_lg,
    backgroundColor: colors.white,
  },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space.sm },
  name: { ...font.heading, flex: 1 },
});
