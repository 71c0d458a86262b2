import { showCommonDialog } from 'app/components/dialog/showCommonDialog';

const dialogOptions = { hideIcon: true, cancelable: true };

export const promptToSetPassword = (onConfirm: () => unknown) =>
  showCommonDialog({ ...dialogOptions, text: '请设置支付密码', onConfirm });

interface WrongPasswordActions {
  resetPassword: () => unknown;
  tryAgain: () => unknown;
}

/** The server's message contains the number of attempts that are left. 0 means that the password is locked. */
export const showWrongPasswordDialog = (
  message: string,
  { resetPassword, tryAgain }: WrongPasswordActions,
) =>
  message.includes('0')
    ? showCommonDialog({
        hideIcon: true,
        text: '支付密码错误已达3次',
        errorText: '密码已锁，请2个小时后重试。',
        onCancel: resetPassword,
      })
    : showCommonDialog({
        ...dialogOptions,
        text: '支付密码错误，请重试',
        errorText: message,
        cancelText: '忘记密码',
        confirmText: '重试',
        onCancel: resetPassword,
        onConfirm: tryAgain,
      });
