import { Answered } from 'app/components/Answered';
import { Header } from 'app/components/Header';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { useAppState, useLoad } from 'app/core/store/hooks';
import { ScrollView, View } from 'react-native';
import { ProfileRows } from './ProfileRows';

/** What the account says of its owner. */
export default function InfoSetting() {
  const load = useLoad({ type: 'user/getUserLevel' });
  const profile = useAppState(({ user }) => user.userInfo);
  return (
    <View style={styles.screen}>
      <Header headerTitle="个人信息" />
      <ScrollView>
        <Answered {...load} answer={profile} empty={<ProfileRows />}>
          {() => <ProfileRows />}
        </Answered>
      </ScrollView>
    </View>
  );
}

const styles = createStyles({
  screen: { flex: 1, backgroundColor: colors.ground },
});
