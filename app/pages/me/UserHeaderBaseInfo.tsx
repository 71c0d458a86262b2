/*
 * Draws the avatar with the user's name, or with a login link in place of the name. The avatar and
 * the link share one tap handler, which looks at the profile in the store first and checks the
 * login only when that profile has no id. Once there is an id, the name is plain text and only the
 * avatar can be tapped.
 */
import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import { images } from 'app/images';
import { displayName } from 'app/records/person/displayName';
import { View } from 'react-native';

/** Who is logged in, or the way to log in. */
export function UserHeaderBaseInfo() {
  const { navigate } = useNavigation();
  const userInfo = useAppState(({ user }) => user.userInfo);
  const loginInfo = useAppState(({ user }) => user.loginInfo);
  const dispatch = useDispatch();
  // With an id, the settings open at once. Without one, the check has to be awaited before a
  // screen is chosen: a pending promise is truthy, so `navigate('Login')` would never be reached.
  const open = async () => {
    if (userInfo.id) return navigate('UserSetting');
    const isLogin = await dispatch({ type: 'user/checkLogin' });
    // The login stands, and its profile is what hasn't come yet.
    return isLogin ? dispatch({ type: 'user/getUserLevel' }) : navigate('Login');
  };
  return (
    <View style={styles.row}>
      <TouchableOpacity onPress={open} accessibilityLabel="头像">
        <Image
          source={userInfo.avatar ? { uri: userInfo.avatar } : images['user/avatar']}
          resizeMode="cover"
          style={styles.avatar}
        />
      </TouchableOpacity>
      {userInfo.id ? (
        <Text style={styles.name}>{displayName(userInfo, loginInfo)}</Text>
      ) : (
        <TouchableOpacity hitSlop={space.md} onPress={open}>
          <Text style={styles.name}>登录/注册</Text>
        </TouchableOpacity>
      )}
    </View>
  );
}

/**
 * The corner radius is half of this, 28, which turns the square image into a circle.
 */
const AVATAR = 56;

const styles = createStyles({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.md, padding: space.lg, paddingTop: space.sm },
  avatar: { width: AVATAR, height: AVATAR, borderRadius: AVATAR / 2 },
  name: { ...font.headline, flexShrink: 1, color: colors.white },
});
