import { showCommonDialog } from 'app/components/dialog/showCommonDialog';
import { useOpenWhenFocused } from 'app/components/dialog/useOpenWhenFocused';
import type { AntdFormControl } from 'app/components/form/antd/AntdFormControl';
import { useStore } from 'app/core/store/hooks';
import type { WalletAccount } from 'app/domain/wallet';
import { createRealNameForm, getRealNameState, type RealNameValues } from 'app/domain/wallet/realName';
import { useState } from 'react';

/**
 * Submits the user's identity. If that fails, the form keeps its input, unless the server no longer accepts changes.
 */
export function useSubmitRealName(
  control: AntdFormControl<RealNameValues>,
  initialAccount: WalletAccount,
  onSubmitted: () => unknown,
) {
  const { dispatch, getState } = useStore();
  const [account, setAccount] = useState(initialAccount);
  const showDialogOrToast = useOpenWhenFocused();

  /** Call this after a failed request, because the server may have received the data anyway. */
  const refetchAccount = async () => {
    const latest = await dispatch({ type: 'auth/getRealNameAuthState' });
    if (getRealNameState(latest).isEditable) setAccount(latest);
    else onSubmitted();
  };
  const submit = () =>
    control.submit(async (values) => {
      const { mobile = '' } = getState().user.userInfo;
      const payload = createRealNameForm(account, values, mobile);
      try {
        await dispatch({ type: 'auth/submitRealNameAuthInfo', payload });
      } catch {
        return refetchAccount();
      }
      void dispatch({ type: 'wallet/getWalletAccountStatus' });
      const text = '实名认证资料提交成功！';
      showDialogOrToast(text, () => showCommonDialog({ text, confirmText: '完成', onDismiss: onSubmitted }));
    });
  return { account, submit };
}
