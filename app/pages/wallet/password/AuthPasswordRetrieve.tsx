import { SetPassword } from './SetPassword';

export default function AuthPasswordRetrieve() {
  return <SetPassword title="找回支付密码" confirmText="确认" successText="支付密码已成功找回！" />;
}
