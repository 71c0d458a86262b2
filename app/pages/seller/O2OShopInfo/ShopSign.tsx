import { Image } from 'app/components/kit/Image';
import { Svg } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import type { O2OShop } from 'app/records/shop';
import { StyleSheet, View } from 'react-native';

/** The shop's signboard as it hangs over its page. */
export const ShopSign = ({ shop: { logo, name, address } }: { shop: O2OShop }) => (
  <View style={styles.sign}>
    <Image source={{ uri: logo }} resizeMode="cover" style={StyleSheet.absoluteFill} />
    <View style={styles.foot}>
      <View style={styles.texts}>
        <Text style={styles.name}>{name}</Text>
        <Text style={styles.address}>{address}</Text>
      </View>
      <Svg type="dianhua" width={28} height={28} />
    </View>
  </View>
);

const styles = createStyles({
  sign: { aspectRatio: 375 / 128, justifyContent: 'flex-end' },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    paddingHorizontal: space.xl,
    paddingVertical: space.sm,
    backgroundColor: colors.maskPale,
  },
  texts: { flex: 1, gap: space.xs },
  name: { ...font.title, color: colors.white },
  address: { ...font.small, color: colors.white },
});
