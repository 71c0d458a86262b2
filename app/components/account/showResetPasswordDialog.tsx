import { AlertContent } from 'app/components/dialog/alertDialog';
import { showDialog } from 'app/components/dialog/dialogStack';
import type { Navigation } from 'app/core/navigation/navigation';
import { numberRule } from 'app/core/regexRules';

const WELCOME_BACK =
  '亲爱的小伙伴，欢迎回家~由于您已经离开曜岑大家庭，请您进行密码重置， 重置后可继续使用原TIX用户名或您绑定的手机号进行登录，下单即可享受 与在职员工相等的高佣金点位~';

interface ResignedUser {
  loginBy?: string;
  mobile?: string;
}

/** Asks a former employee to set a new password. */
export function showResetPasswordDialog({
  user,
  navigation,
}: {
  user: ResignedUser;
  navigation: Navigation;
}) {
  const loginName = user.loginBy || user.mobile || '';
  const account = numberRule.test(loginName) ? loginName : '';
  showDialog({
    renderContent: () => <AlertContent title="温馨提示">{WELCOME_BACK}</AlertContent>,
    actions: [
      { name: '取消' },
      {
        name: '立即重置',
        primary: true,
        afterClose: () => navigation.navigate('ForgotPwd', { account, isResignedEmployee: true }),
      },
    ],
  });
}
