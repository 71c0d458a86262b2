import { AccountPage } from 'app/components/account/AccountPage';
import { accountFormStyles } from 'app/components/account/accountFormStyles';
import { alert } from 'app/components/dialog/alert';
import { PrimaryAlert } from 'app/components/dialog/PrimaryAlert';
import { FullButton } from 'app/components/FullButton';
import { useForm, useIsValid } from 'app/components/form/useForm';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import { useNavigationBackHandle } from 'app/core/navigation/backHandlers';
import type { ScreenProps } from 'app/core/navigation/page';
import { useDispatch } from 'app/core/store/hooks';
import { useIsMounted } from 'app/core/useIsMounted';
import type { MobileForm } from 'app/records/registration';
import { useLogOut } from '../useLogOut';
import { BindMobileForm } from './BindMobileForm';
import { type BindingAims, useAfterBinding } from './useAfterBinding';
import { useTakeOver } from './useTakeOver';

export interface Params extends BindingAims {
  /** The number to bind. */
  toVerify?: string;
}

const NOTICE =
  '为确保您账户的安全及正常使用，依《网络安全法》相关要求，2017年6月1日起会员账户需绑定手机。如您还未绑定，请尽快完成，感谢您的理解及支持！';
const TAKEN_OVER = '绑定成功！原有账号内的订单、发票信息查询可联系在线客服。';

/** Has an account without a mobile number bind one before anything else. */
export default function OldBindMobile({ navigation, params }: ScreenProps<Params>) {
  const { toVerify = '' } = params;
  const dispatch = useDispatch();
  const form = useForm<MobileForm>({ mobile: toVerify });
  const isValid = useIsValid(form);
  const takeOver = useTakeOver(() => form.getFieldValue('mobile') ?? '');
  const goOn = useAfterBinding(params);
  const logOut = useLogOut();
  const isOpen = useIsMounted();

  const bind = async (typed: MobileForm) => {
    await dispatch({ type: 'user/oldBindPhone', payload: { form: typed } });
    // The number is bound, whatever becomes of the first look at the account.
    const isReady = await dispatch({ type: 'user/getUserLevel' }).catch(() => true);
    // The owner of a partner shop may have been sent to its agreement or data instead.
    if (!isReady || !isOpen()) return;
    if (takeOver.isTaken(typed.mobile)) PrimaryAlert(TAKEN_OVER, goOn);
    else await goOn();
  };
  /** A logout leads home by itself; whoever couldn't be logged out isn't kept here either. */
  const leave = async () => {
    const isOut = await logOut().catch(() => false);
    if (!isOut && isOpen()) await navigation.navigate('Home');
  };
  const askToLeave = () =>
    void alert('', NOTICE, [{ text: '取消' }, { text: '退出登录', type: 'warning', onPress: leave }]);

  // The arrow asks; the back key goes back, and the login stands as it is.
  useNavigationBackHandle(navigation.goBack);

  return (
    <AccountPage onGoBack={askToLeave}>
      <Text numberOfLines={0} style={styles.notice}>
        {NOTICE}
      </Text>
      <BindMobileForm form={form} isFixed={toVerify !== ''} takeOver={takeOver} />
      <FullButton isDisabled={!isValid} style={accountFormStyles.button} onPress={() => form.submit(bind)} />
    </AccountPage>
  );
}

const styles = createStyles({
  notice: { ...font.warning, marginVertical: space.md },
});
