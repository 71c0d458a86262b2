import { Iconfont } from 'app/components/kit/Iconfont';
import { Image } from 'app/components/kit/Image';
import { LinearGradient } from 'app/components/kit/LinearGradient';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors } from 'app/components/style/theme';
import { getScale, getWindowWidth } from 'app/components/style/window';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { callPhone } from 'app/core/phone';
import { useDispatch } from 'app/core/store/hooks';
import type { ShareInfo } from 'app/records/share';
import { StyleSheet, View } from 'react-native';
import { findStore } from './findStore';

/** In the designer's units. */
export const SHOP_SIGN_HEIGHT = 152;

type Shop = NonNullable<ShareInfo['shopSign']>;

/** The partner shop whose app this is, with the ways to it. */
export function ShopSign({ shop }: { shop: Shop }) {
  const { id, name, address, logo, username, servicePhone } = shop;
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const size = { width: getWindowWidth(), height: SHOP_SIGN_HEIGHT * getScale() };
  const openStore = async () =>
    navigation.navigate('StoreDetail', { store: await findStore(shop, dispatch) });
  const call = () => id && callPhone(username || servicePhone || '');
  return (
    <View style={[size, styles.sign]}>
      {logo && <Image source={{ uri: logo }} resizeMode="cover" isNoDefault style={[styles.ground, size]} />}
      <LinearGradient
        angle="180deg"
        colors={['transparent', 'rgba(0, 0, 0, 0.6)']}
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.row}>
        <TouchableOpacity style={styles.about} onPress={openStore}>
          <Text style={styles.name}>{name}</Text>
          <Text style={styles.address}>{address}</Text>
        </TouchableOpacity>
        <TouchableOpacity accessibilityLabel="联系店铺" hitSlop={10} onPress={call}>
          <Iconfont type="dianhua" size={28} color={colors.white} />
        </TouchableOpacity>
      </View>
    </View>
  );
}

const styles = createStyles({
  sign: { alignItems: 'center', justifyContent: 'flex-end', backgroundColor: colors.accent },
  ground: { position: 'absolute', top: 0 },
  row: { flexDirection: 'row', alignItems: 'center', width: '88%', paddingBottom: 34 },
  about: { flex: 1, marginRight: 12 },
  name: { ...font.heading, color: colors.white },
  address: { ...font.small, color: colors.white },
});
