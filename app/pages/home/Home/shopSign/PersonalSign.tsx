import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { getScale, getWindowWidth } from 'app/components/style/windowSize';
import { parseJson } from 'app/core/parse';
import { useAppState } from 'app/core/store/hooks';
import type { ShareInfo } from 'app/domain/share';
import defaultAvatar from 'app/images/user/avatar.png';
import defaultBackground from 'app/images/user/user-center.png';
import { View } from 'react-native';

/** Height in CMS units. Multiply it by `getScale()` to get dp. */
export const SIGN_HEIGHT = 140;
const AVATAR_SIZE = 60;
const RING_SIZE = 64;

const OFFICIAL_SHOP_NAME = '曜岑官方商城';
/** Turns a name from the brand's employee directory, such as "王伟(青岛)", into a shop name. */
const toShopName = (cn = '') => `${cn.replace(/\([^)]*\)/g, '')}的店`;

/**
 * Home page banner of the employee who referred the user. Without `person`, it shows the name of the official shop.
 */
export function PersonalSign({ person }: { person?: ShareInfo['shopSign'] }) {
  const signage = useAppState(({ system }) => system['app.ldap.signage2'].value);
  const { img } = parseJson<{ img?: string }>(signage, {});
  const scale = getScale();
  const size = { width: getWindowWidth(), height: SIGN_HEIGHT * scale };
  return (
    <View style={[size, styles.sign]}>
      <Image
        source={img ? { uri: img } : defaultBackground}
        resizeMode="stretch"
        isNoDefault
        style={[styles.background, size]}
      />
      {person ? (
        <>
          <View
            style={[styles.ring, { top: 52 * scale, width: RING_SIZE * scale, height: RING_SIZE * scale }]}
          >
            <Image
              source={person.avatarUrl ? { uri: person.avatarUrl } : defaultAvatar}
              resizeMode="cover"
              style={{
                width: AVATAR_SIZE * scale,
                height: AVATAR_SIZE * scale,
                borderRadius: (AVATAR_SIZE * scale) / 2,
              }}
            />
          </View>
          <Text style={[styles.title, { top: 118 * scale }]}>{toShopName(person.cn)}</Text>
        </>
      ) : (
        <Text style={[styles.title, styles.officialShop, { top: 58 * scale }]}>{OFFICIAL_SHOP_NAME}</Text>
      )}
    </View>
  );
}

const styles = createStyles({
  sign: { alignItems: 'center', backgroundColor: colors.accent },
  background: { position: 'absolute' },
  ring: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RING_SIZE,
    backgroundColor: colors.white,
  },
  title: { position: 'absolute', fontWeight: '500', color: colors.white },
  officialShop: { fontSize: 18 },
});
