import { showCommonDialog } from 'app/components/dialog/showCommonDialog';
import { useLateDialog } from 'app/components/dialog/useLateDialog';
import type { AntdFormControl } from 'app/components/form/antd/AntdFormControl';
import { useStore } from 'app/core/store/hooks';
import type { WalletAccount } from 'app/records/wallet';
import { type RealNameValues, realNameForm, realNameState } from 'app/records/wallet/realName';
import { useState } from 'react';

/** Hands in who somebody is. When that fails, what was typed stays as long as it may be changed. */
export function useSubmitRealName(
  control: AntdFormControl<RealNameValues>,
  told: WalletAccount,
  onHandedIn: () => unknown,
) {
  const { dispatch, getState } = useStore();
  const [account, setAccount] = useState(told);
  const tell = useLateDialog();

  /** The server may have taken it all the same. */
  const lookAgain = async () => {
    const newest = await dispatch({ type: 'auth/getRealNameAuthState' });
    if (realNameState(newest).isEditable) setAccount(newest);
    else onHandedIn();
  };
  const submit = () =>
    control.submit(async (values) => {
      const { mobile = '' } = getState().user.userInfo;
      const payload = realNameForm(account, values, mobile);
      try {
        await dispatch({ type: 'auth/submitRealNameAuthInfo', payload });
      } catch {
        return lookAgain();
      }
      void dispatch({ type: 'wallet/getWalletAccountStatus' });
      const text = '实名认证资料提交成功！';
      tell(text, () => showCommonDialog({ text, confirmText: '完成', onDismiss: onHandedIn }));
    });
  return { account, submit };
}
