import { useAppState, useDispatch } from 'app/core/store/hooks';
import { ShowSignType } from 'app/domain/person';
import { SwitchRow } from './SwitchRow';

/** Controls whether an employee's customers see the employee's own shop banner. */
export function SignSwitch() {
  const dispatch = useDispatch();
  const bannerType = useAppState(({ user }) => Number(user.loginInfo.extra?.showSignType));
  const change = (isOn: boolean) => {
    const value = isOn ? ShowSignType.SHOW_MY_SIGN : ShowSignType.DEFAULT;
    return dispatch({ type: 'user/updateExtra', payload: { key: 'showSignType', value } });
  };
  return (
    <SwitchRow title="展示我的店招" checked={bannerType === ShowSignType.SHOW_MY_SIGN} onChange={change} />
  );
}
