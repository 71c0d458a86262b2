import { alert } from 'app/components/dialog/alertDialog';
import { ActivityIndicator } from 'app/components/kit/ActivityIndicator';
import { FullButton } from 'app/components/kit/FullButton';
import { SettingRow } from 'app/components/kit/SettingRow';
import { AfterLoading } from 'app/components/loading/AfterLoading';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { useStoreRequest } from 'app/core/loading/useStoreRequest';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useAppState, useLoading } from 'app/core/store/hooks';
import { isEmployee } from 'app/domain/person/roles';
import { ScrollView, View } from 'react-native';
import { useLogOut } from '../../auth/useLogOut';
import { CommissionSwitch } from './CommissionSwitch';
import { SignSwitch } from './SignSwitch';
import { WelfareSwitch } from './WelfareSwitch';

/** The account's settings and the logout button. */
export default function UserSetting({ navigation }: ScreenProps) {
  const extra = useAppState(({ user }) => user.loginInfo.extra);
  const logOut = useLogOut();
  const { isLoading } = useStoreRequest(
    { type: 'user/showLdapPurchase' },
    ({ user }) => user.hasNeigouQualification,
  );
  const isBusy = useLoading(
    'user/showLdapPurchase',
    'user/getInitNeigouStatus',
    'user/switchNeigouQualification',
    'user/logout',
  );

  const confirmLogOut = () =>
    alert('注销', '确定要注销登录吗?', [
      { text: '取消' },
      { text: '确定', type: 'primary', onPress: logOut },
    ]);

  return (
    <Screen headerTitle="设置">
      <ScrollView>
        <SettingRow title="个人信息" onPress={() => navigation.navigate('InfoSetting')} />
        {!extra?.o2oShopId && (
          <SettingRow title="修改手机号" onPress={() => navigation.navigate('BindPhone')} />
        )}
        {extra?.source === 'LDAPFWS' && (
          <SettingRow title="修改密码" onPress={() => navigation.navigate('ForgotPwd')} />
        )}
        <WelfareSwitch />
        <AfterLoading isLoading={isLoading}>
          {isEmployee(extra) && <SignSwitch />}
          {extra?.o2oShopId && <CommissionSwitch shopId={extra.o2oShopId} />}
          <View style={styles.block}>
            <SettingRow title="关于我们" onPress={() => navigation.navigate('AboutHome')} />
          </View>
        </AfterLoading>
      </ScrollView>
      <FullButton
        text="退出登录"
        style={styles.leave}
        textStyle={styles.leaveText}
        onPress={() => void confirmLogOut()}
      />
      <ActivityIndicator animating={isBusy} />
    </Screen>
  );
}

const styles = createStyles({
  block: { marginTop: space.sm },
  leave: { height: 42, margin: 24, backgroundColor: colors.white },
  leaveText: { color: colors.red },
});
