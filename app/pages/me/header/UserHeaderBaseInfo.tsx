/*
 * Draws the avatar row at the top of a user page. The profile id decides between the name with its
 * points and a link that logs in or reloads. `authStatus` and the loading state decide what the
 * link says and whether it appears yet. The points row takes its score from the member request and
 * its badge from the promoter info in the store, so the two can arrive at different times.
 */
import { Avatar } from 'app/components/kit/Avatar';
import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState, useDispatch, useLoading } from 'app/core/store/hooks';
import { getDisplayName } from 'app/domain/person/getDisplayName';
import { images } from 'app/images';
import { View } from 'react-native';
import { useMemberRequest } from './useMemberRequest';

/** The user's avatar, name and points. Guests see a link to the login instead. */
export function UserHeaderBaseInfo() {
  const { navigate } = useNavigation();
  const { userInfo, loginInfo, authStatus } = useAppState(({ user }) => user);
  // Holds back the link while the login or profile is loading, so a member doesn't briefly see it
  // before their name. A known guest gets the link regardless of loading.
  const isLoading = useLoading('user/isLogin', 'user/getUserLevel');
  const dispatch = useDispatch();
  const open = async () => {
    if (userInfo.id) return navigate('UserSetting');
    const isLogin = await dispatch({ type: 'user/checkLogin' });
    // The user is logged in, but their profile hasn't loaded yet.
    return isLogin ? dispatch({ type: 'user/getUserLevel' }) : navigate('Login');
  };
  // This text is used only without a profile id. A member in that state has a login but no
  // profile, so the link offers to load it again.
  const loginText = authStatus === 'member' ? '重新加载' : '登录/注册';
  return (
    <View style={styles.row}>
      <TouchableOpacity onPress={open} accessibilityLabel="头像">
        <Avatar url={userInfo.avatar} size={AVATAR_SIZE} />
      </TouchableOpacity>
      {userInfo.id ? (
        <View style={styles.person}>
          <Text style={styles.name}>{getDisplayName(userInfo, loginInfo)}</Text>
          <Points />
        </View>
      ) : (
        (authStatus === 'guest' || !isLoading) && (
          <TouchableOpacity hitSlop={space.md} onPress={open}>
            <Text style={styles.name}>{loginText}</Text>
          </TouchableOpacity>
        )
      )}
    </View>
  );
}

function Points() {
  // `data` may be undefined, hence the empty default. Without a `grade` the score is left out, so
  // the default of 0 is shown only next to a real grade.
  const { data: { grade, score = 0 } = {}, isLoading } = useMemberRequest();
  // Grade 0 means no badge, 1 gives the junior image and anything higher the senior one. The badge
  // waits for a member grade or the end of loading, because a score that arrived later would push
  // it to the right.
  const { grade: promoterGrade = 0 } = useAppState(({ retailer }) => retailer.info);
  return (
    <View style={styles.points}>
      <Text style={styles.label}>会员积分</Text>
      {!!grade && <Text style={styles.score}>{score}</Text>}
      {promoterGrade > 0 && (!!grade || !isLoading) && (
        <Image
          source={images[promoterGrade === 1 ? 'user/ic-junior' : 'user/ic-senior']}
          accessibilityLabel={promoterGrade === 1 ? '初级曜推客' : '高级曜推客'}
          style={styles.badge}
        />
      )}
    </View>
  );
}

const AVATAR_SIZE = 56;

const styles = createStyles({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.md, padding: space.md, paddingTop: space.sm },
  person: { flex: 1, gap: space.xs },
  name: { ...font.headline, flexShrink: 1, color: colors.white },
  points: { flexDirection: 'row', alignItems: 'center', gap: space.sm, height: 23 },
  label: { ...font.small, color: colors.white },
  score: { ...font.heading, color: colors.white },
  badge: { width: 23, height: 23 },
});
