import { useSubmitOnce } from 'app/components/dialog/useSubmitOnce';
import { toastAndWait } from 'app/components/overlay/Toast';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useDispatch } from 'app/core/store/hooks';
import { useIsMounted } from 'app/core/useIsMounted';
import type { RouteName } from 'app/pages/index';
import { useLeaveLogin, useReplaceLogin } from '../login/leaveLogin';
import type { AccountMode } from './accountMode';
import { TwoStepAccountForm, type TwoStepAccountValues } from './TwoStepAccountForm';

export interface Params {
  account?: string;
  isCompany?: boolean | 'true';
  isResignedEmployee?: boolean | 'true';
  target?: RouteName;
  params?: object;
}

/** Resets a forgotten password. */
export default function ForgotPwd({ navigation, params }: ScreenProps<Params>) {
  const isCompany = !!params.isCompany;
  const mode: AccountMode = {
    title: isCompany ? '企业修改密码' : '修改密码',
    isReset: true,
    isCompany,
    isBinding: false,
    isResigned: !!params.isResignedEmployee,
  };
  const dispatch = useDispatch();
  const leaveLogin = useLeaveLogin();
  const replaceLogin = useReplaceLogin();
  const isMounted = useIsMounted();
  const logIn = () => replaceLogin('Login', { operation: 'goBack' });
  const submitOnce = useSubmitOnce({
    actionName: '修改密码',
    resultScreen: { name: '新密码能否登录', open: logIn },
  });

  const reset = async (pwdInfo: TwoStepAccountValues) => {
    await submitOnce(() => dispatch({ type: 'user/forgotPwd', payload: { pwdInfo } }));
    await toastAndWait('info', '修改成功', 1);
    if (!isMounted()) return;
    leaveLogin();
    await navigation.navigate('Login', { account: pwdInfo.account });
  };

  return <TwoStepAccountForm mode={mode} account={params.account} onFinish={reset} />;
}
