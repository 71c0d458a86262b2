import { AsyncContent } from 'app/components/AsyncContent';
import { useAccount } from 'app/components/account/useAccount';
import { Screen } from 'app/components/Screen';
import { useAppState } from 'app/core/store/hooks';
import { ScrollView } from 'react-native';
import { ProfileRows } from './ProfileRows';

/** What the account says of its owner. */
export default function InfoSetting() {
  const load = useAccount();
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
