import { Iconfont } from 'app/components/kit/Iconfont';
import { Svg } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { callPhone } from 'app/components/links/callPhone';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { getBorderStyle } from 'app/components/style/getBorderStyle';
import { colors, space, theme } from 'app/components/style/theme';
import { useActionRequest } from 'app/core/loading/useActionRequest';
import type { ScreenProps } from 'app/core/navigation/definePage';
import type { SpecialityStore } from 'app/domain/store';
import { getStoreCategories } from 'app/domain/store/storeTexts';
import { useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { StoreAddress } from '../StoreAddress';
import { StoreCertificate } from '../StoreCertificate';
import { StorePhoto } from '../StorePhoto';
import { QINGDAO, type StoreCity } from '../useStoreCity';
import { SalesCategories } from './SalesCategories';

export interface Params extends Partial<StoreCity> {
  outerId: string;
}

const MAX_OTHER_STORES = 6;

/** Details of a store, and other stores in the same area. */
export default function ShopDetail({ navigation, params }: ScreenProps<Params>) {
  const { outerId, cityId = QINGDAO.cityId, cityName, latitude, longitude } = params;
  const scroller = useRef<ScrollView>(null);
  const [shownId, setShownId] = useState(outerId);
  const request = useActionRequest({
    type: 'specialityStores/getNearbyStores2',
    payload: { cityId, cityName, latitude, longitude },
  });
  const stores = request.data ?? [];
  const store = stores.find((one) => one.outerId === shownId);
  const show = (other: SpecialityStore) => {
    setShownId(other.outerId ?? '');
    scroller.current?.scrollTo({ y: 0, animated: false });
  };
  return (
    <View style={styles.screen}>
      <AsyncContent {...request} data={store}>
        {(shown) => (
          <ScrollView ref={scroller}>
            <StorePhoto store={shown} />
            <View style={styles.head}>
              <Text style={styles.code}>{`编码 ${shown.outerId}`}</Text>
              <Text numberOfLines={2} style={font.headline}>
                {shown.shopName}
              </Text>
              <Phone number={shown.customerBossTel} />
            </View>
            <View style={styles.block}>
              <StoreAddress store={shown} />
            </View>
            <SalesCategories store={shown} />
            <StoreCertificate store={shown} goods={getStoreCategories(shown).join('、')} />
            {shownId === outerId && (
              <OtherStores
                stores={stores.filter((one) => one !== shown).slice(0, MAX_OTHER_STORES)}
                onPress={show}
              />
            )}
          </ScrollView>
        )}
      </AsyncContent>
      <TouchableOpacity
        style={styles.back}
        hitSlop={space.sm}
        onPress={navigation.goBack}
        accessibilityLabel="返回"
      >
        <Iconfont type="ic-back" size={20} color={colors.white} />
      </TouchableOpacity>
    </View>
  );
}

const Phone = ({ number }: { number?: string }) =>
  number ? (
    <TouchableOpacity style={styles.phone} hitSlop={space.md} onPress={() => callPhone(number)}>
      <Svg type="dianhua-" width={16} height={16} />
      <Text style={font.link}>{number}</Text>
    </TouchableOpacity>
  ) : null;

interface OtherStoresProps {
  stores: readonly SpecialityStore[];
  onPress: (store: SpecialityStore) => void;
}

const OtherStores = ({ stores, onPress }: OtherStoresProps) =>
  stores.length > 0 && (
    <View style={styles.block}>
      <Text style={styles.title}>该区域其他门店</Text>
      {stores.map((store) => (
        <TouchableOpacity key={store.outerId} style={styles.other} onPress={() => onPress(store)}>
          <Text style={font.body}>{store.name}</Text>
          <Text style={font.note}>{store.shopAddress}</Text>
        </TouchableOpacity>
      ))}
    </View>
  );

const styles = createStyles({
  screen: { flex: 1, backgroundColor: colors.background },
  back: {
    position: 'absolute',
    left: space.md,
    top: space.lg,
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: colors.mask,
  },
  head: { alignItems: 'flex-start', gap: space.sm, padding: space.md, backgroundColor: colors.white },
  code: {
    ...font.tag,
    paddingHorizontal: space.xs,
    borderWidth: 1,
    borderColor: colors.accent,
    borderRadius: theme.radius_xs,
    color: colors.accent,
  },
  phone: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  block: { marginTop: 1, backgroundColor: colors.white },
  title: { ...font.heading, padding: space.md },
  other: { gap: space.xs, marginHorizontal: space.md, paddingVertical: space.md, ...getBorderStyle('top') },
});
