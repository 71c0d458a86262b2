import type { ScreenProps } from 'app/core/navigation/definePage';
import { useDispatch } from 'app/core/store/hooks';
import { useIsMounted } from 'app/core/useIsMounted';
import { getAccountNameType } from 'app/domain/registration';
import type { RouteName } from 'app/pages/index';
import { useReplaceLogin } from '../login/leaveLogin';
import type { AccountMode } from './accountMode';
import { RegisterLinks } from './RegisterLinks';
import { TwoStepAccountForm, type TwoStepAccountValues } from './TwoStepAccountForm';
import { useRequireAgreement } from './useRequireAgreement';
import { useSubmitRegistration } from './useSubmitRegistration';

export interface Params {
  account?: string;
  isCompany?: boolean | 'true';
  /** Set if the user comes from a social login. The new account is then linked to it. */
  code?: boolean | string;
  /** The screen to open after the registration. */
  nextRoute?: { routeName: RouteName; routeParams?: object };
}

/** Registers a new account, which also logs the user in. */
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
  const replaceLogin = useReplaceLogin();
  const submitOnce = useSubmitRegistration();
  const isMounted = useIsMounted();
  const canStart = useRequireAgreement(navigation.goBack);

  const send = ({ account, ...typed }: TwoStepAccountValues) => {
    if (mode.isBinding && !isCompany) {
      const { password, code } = typed;
      const form = { phone_number: account, password, client_id: 'quorvel', verification_code: code };
      return dispatch({ type: 'user/registerWithBind', payload: { form } });
    }
    const registration = isCompany
      ? { isCompany, registerInfo: { ...typed, account, type: getAccountNameType(account) } }
      : { registerInfo: { ...typed, mobile: account } };
    return dispatch({ type: 'user/register', payload: registration });
  };

  const register = async (values: TwoStepAccountValues) => {
    await submitOnce<unknown>(() => send(values));
    if (!isMounted()) return;
    await replaceLogin(params.nextRoute?.routeName, params.nextRoute?.routeParams);
  };

  return (
    <TwoStepAccountForm
      mode={mode}
      account={params.account}
      canStart={canStart}
      onFinish={register}
      links={<RegisterLinks />}
    />
  );
}
