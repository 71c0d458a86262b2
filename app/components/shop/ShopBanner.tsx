import { Iconfont } from 'app/components/kit/Iconfont';
import { Image } from 'app/components/kit/Image';
import { LinearGradient } from 'app/components/kit/LinearGradient';
import { OptionalTouchable } from 'app/components/kit/OptionalTouchable';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { getWindowWidth } from 'app/components/style/windowSize';
import type { ShopSign } from 'app/domain/person';
import { StyleSheet, View } from 'react-native';

interface ShopBannerProps {
  shop: Pick<ShopSign, 'name' | 'address'> & { logo?: string };
  height: number;
  /** Called when the user presses the shop's name or address. If omitted, they can't be pressed. */
  onOpen?: () => unknown;
  /** Called when the user presses the phone icon. */
  onCall?: () => unknown;
}

/** The banner of a partner shop, as wide as the window. */
export function ShopBanner({ shop: { name, address, logo }, height, onOpen, onCall }: ShopBannerProps) {
  const size = { width: getWindowWidth(), height };
  return (
    <View style={[size, styles.sign]}>
      {logo && (
        <Image source={{ uri: logo }} resizeMode="cover" isNoDefault style={[styles.background, size]} />
      )}
      <LinearGradient
        angle="180deg"
        colors={['transparent', 'rgba(0, 0, 0, 0.6)']}
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.row}>
        <OptionalTouchable style={styles.texts} onPress={onOpen}>
          <Text style={styles.name}>{name}</Text>
          <Text style={styles.address}>{address}</Text>
        </OptionalTouchable>
        <OptionalTouchable style={styles.call} accessibilityLabel="联系店铺" onPress={onCall}>
          <Iconfont type="dianhua" size={28} color={colors.white} />
        </OptionalTouchable>
      </View>
    </View>
  );
}

const styles = createStyles({
  sign: { alignItems: 'center', justifyContent: 'flex-end', backgroundColor: colors.accent },
  background: { position: 'absolute', top: 0 },
  row: { flexDirection: 'row', alignItems: 'center', width: '88%', paddingBottom: 34 },
  texts: { flex: 1, marginRight: 12 },
  /** A larger press area, without moving the icon. */
  call: { margin: -space.sm, padding: space.sm },
  name: { ...font.heading, color: colors.white },
  address: { ...font.small, color: colors.white },
});
