import { Iconfont } from 'app/components/kit/Iconfont';
import { Image } from 'app/components/kit/Image';
import { LinearGradient } from 'app/components/kit/LinearGradient';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { FixedTextScale } from 'app/components/kit/textScale';
import { callPhone } from 'app/components/links/callPhone';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import type { O2OShop } from 'app/domain/shop';
import { StyleSheet, View } from 'react-native';

/** The shop's name, logo and address, with a button to call it. */
export function ShopHeader({ shop }: { shop: Partial<O2OShop> }) {
  const { backImage, logo, name, address, servicePhone } = shop;
  return (
    <FixedTextScale>
      <View style={styles.banner}>
        {!!backImage && (
          <Image source={{ uri: backImage }} resizeMode="cover" isNoDefault style={StyleSheet.absoluteFill} />
        )}
        <LinearGradient
          angle="180deg"
          colors={['rgba(0, 0, 0, 0.3)', 'rgba(0, 0, 0, 0.7)']}
          style={StyleSheet.absoluteFill}
        />
        <View style={styles.row}>
          <Image source={{ uri: logo }} resizeMode="cover" style={styles.logo} />
          <View style={styles.texts}>
            <View style={styles.line}>
              <Text style={styles.name}>{name}</Text>
              {!!name && <Text style={styles.badge}>曜岑集团授权</Text>}
            </View>
            <Text style={styles.address}>{address}</Text>
          </View>
          {!!servicePhone && (
            <TouchableOpacity
              style={styles.service}
              hitSlop={space.sm}
              onPress={() => callPhone(servicePhone)}
            >
              <Iconfont type="zaixiankefu2" size={14} color={colors.white} />
              <Text style={styles.address}>客服</Text>
            </TouchableOpacity>
          )}
        </View>
      </View>
    </FixedTextScale>
  );
}

const styles = createStyles({
  banner: { height: 80, justifyContent: 'flex-end', backgroundColor: colors.inkSoft },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    minHeight: 64,
    paddingHorizontal: space.md,
  },
  logo: { width: 36, height: 36, borderRadius: theme.radius_xs },
  texts: { flex: 1, gap: space.xs },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  name: { ...font.body, flexShrink: 1, color: colors.white },
  badge: {
    ...font.tag,
    flexShrink: 0,
    paddingHorizontal: space.xs,
    borderRadius: theme.radius_xs,
    color: colors.ink,
    backgroundColor: '#FFD149',
  },
  address: { ...font.small, color: colors.white },
  service: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.md,
    height: 28,
    borderRadius: 14,
    backgroundColor: colors.accent,
  },
});
