import { useAccountLoadState } from 'app/components/account/useAccountLoadState';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { Screen } from 'app/components/screen/Screen';
import { useAppState } from 'app/core/store/hooks';
import { ScrollView } from 'react-native';
import { ProfileRows } from './ProfileRows';

/** The user's profile, which can be edited here. */
export default function InfoSetting() {
  const load = useAccountLoadState();
  const profile = useAppState(({ user }) => user.userInfo);
  return (
    <Screen headerTitle="个人信息">
      <ScrollView>
        <AsyncContent {...load} data={profile} empty={<ProfileRows />}>
          {() => <ProfileRows />}
        </AsyncContent>
      </ScrollView>
    </Screen>
  );
}
