import type { ScreenProps } from 'app/core/navigation/page';
import { useDispatch } from 'app/core/store/hooks';
import { useIsMounted } from 'app/core/useIsMounted';
import type { RouteName } from 'app/pages';
import { accountType } from 'app/records/registration';
import { useLeaveLoginFor } from '../login/leaveLogin';
import { AccountSteps, type StepValues } from './AccountSteps';
import type { AccountMode } from './accountMode';
import { RegisterLinks } from './RegisterLinks';
import { useRegisterConsent } from './useRegisterConsent';
import { useRegisterOnce } from './useRegisterOnce';

export interface Params {
  account?: string;
  isCompany?: boolean | 'true';
  /** Set for somebody who came from a social app. */
  code?: boolean | string;
  /** What opens after the registration. */
  nextRoute?: { routeName: RouteName; routeParams?: object };
}

/** Makes an account. Whoever has one afterwards is logged in. */
export default function Register({ navigation, params }: ScreenProps<Params>) {
  const isCompany = !!params.isCompany;
  const mode: AccountMode = {
    title: isCompany ? '企业新用户注册' : '新用户注册',
    isReset: false,
    isCompany,
    isBinding: !!params.code,
    isResigned: false,
  };
  const dispatch = useDispatch();
  const leaveFor = useLeaveLoginFor();
  const once = useRegisterOnce();
  const isOpen = useIsMounted();
  const canStart = useRegisterConsent(navigation.goBack);

  const send = ({ account, ...typed }: StepValues) => {
    if (mode.isBinding && !isCompany) {
      const { password, code } = typed;
      const form = { phone_number: account, password, client_id: 'quorvel', verification_code: code };
      return dispatch({ type: 'user/registerWithBind', payload: { form } });
    }
    const registration = isCompany
      ? { isCompany, registerInfo: { ...typed, account, type: accountType(account) } }
      : { registerInfo: { ...typed, mobile: account } };
    return dispatch({ type: 'user/register', payload: registration });
  };

  const register = async (values: StepValues) => {
    await once<unknown>(() => send(values));
    if (!isOpen()) return;
    await leaveFor(params.nextRoute?.routeName, params.nextRoute?.routeParams);
  };

  return (
    <AccountSteps
      mode={mode}
      account={params.account}
      canStart={canStart}
      onFinish={register}
      links={<RegisterLinks />}
    />
  );
}
