import { useDispatch } from 'app/core/store/hooks';
import { SetPassword } from './SetPassword';

export default function AuthPasswordInit() {
  const dispatch = useDispatch();
  return (
    <SetPassword
      title="启用支付密码"
      confirmText="确认启用"
      successText="启用支付密码成功！"
      onSet={() => dispatch({ type: 'wallet/getWalletAccountStatus' })}
    />
  );
}
