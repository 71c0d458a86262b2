import { AccountFormLayout } from 'app/components/account/AccountFormLayout';
import { accountFormStyles } from 'app/components/account/accountFormStyles';
import { alert } from 'app/components/dialog/alertDialog';
import { PrimaryAlert } from 'app/components/dialog/PrimaryAlert';
import { useForm, useIsFormValid } from 'app/components/form/useForm';
import { FullButton } from 'app/components/kit/FullButton';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import { useBackHandler } from 'app/core/navigation/backHandlers';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useDispatch } from 'app/core/store/hooks';
import { useIsMounted } from 'app/core/useIsMounted';
import type { MobileForm } from 'app/domain/registration';
import { useLogOut } from '../useLogOut';
import { BindMobileForm } from './BindMobileForm';
import { type AfterBindingOptions, useAfterBinding } from './useAfterBinding';
import { useMobileTakeover } from './useMobileTakeover';

export interface Params extends AfterBindingOptions {
  /** The mobile number to bind. If omitted, the user enters one. */
  toVerify?: string;
}

const NOTICE =
  '为确保您账户的安全及正常使用，依《网络安全法》相关要求，2017年6月1日起会员账户需绑定手机。如您还未绑定，请尽快完成，感谢您的理解及支持！';
const TAKEOVER_DONE_TEXT = '绑定成功！原有账号内的订单、发票信息查询可联系在线客服。';

/** Asks users whose account has no mobile number to bind one before they continue. */
export default function OldBindMobile({ navigation, params }: ScreenProps<Params>) {
  const { toVerify = '' } = params;
  const dispatch = useDispatch();
  const form = useForm<MobileForm>({ mobile: toVerify });
  const isValid = useIsFormValid(form);
  const takeover = useMobileTakeover(() => form.getFieldValue('mobile') ?? '');
  const openNextScreen = useAfterBinding(params);
  const logOut = useLogOut();
  const isMounted = useIsMounted();

  const bind = async (values: MobileForm) => {
    await dispatch({ type: 'user/oldBindPhone', payload: { form: values } });
    // Continue even if the account fails to load, because the number has been bound.
    const isReady = await dispatch({ type: 'user/getUserLevel' }).catch(() => true);
    // `isReady` is false if the user owns a partner shop and first has to sign its agreement or enter its data. The app
    // has then already opened that screen.
    if (!isReady || !isMounted()) return;
    if (takeover.belongsToOtherAccount(values.mobile)) PrimaryAlert(TAKEOVER_DONE_TEXT, openNextScreen);
    else await openNextScreen();
  };
  /** A successful logout opens the home page itself. If it fails, open it here, so that the user isn't stuck. */
  const leave = async () => {
    const isLoggedOut = await logOut().catch(() => false);
    if (!isLoggedOut && isMounted()) await navigation.navigate('Home');
  };
  const confirmLogOut = () =>
    void alert('', NOTICE, [{ text: '取消' }, { text: '退出登录', type: 'warning', onPress: leave }]);

  // The arrow in the header offers to log out. The phone's back button just goes back, and the user stays logged in.
  useBackHandler(navigation.goBack);

  return (
    <AccountFormLayout onGoBack={confirmLogOut}>
      <Text numberOfLines={0} style={styles.notice}>
        {NOTICE}
      </Text>
      <BindMobileForm form={form} isMobileFixed={toVerify !== ''} takeover={takeover} />
      <FullButton isDisabled={!isValid} style={accountFormStyles.button} onPress={() => form.submit(bind)} />
    </AccountFormLayout>
  );
}

const styles = createStyles({
  notice: { ...font.warning, marginVertical: space.md },
});
