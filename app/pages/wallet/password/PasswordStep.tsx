import { useSubmitOnce } from 'app/components/dialog/useSubmitOnce';
import { AntdForm } from 'app/components/form/antd/AntdForm';
import { AntdFormControl } from 'app/components/form/antd/AntdFormControl';
import { AntdFormItem } from 'app/components/form/antd/AntdFormItem';
import { useFieldValue } from 'app/components/form/useForm';
import { AntdButton } from 'app/components/kit/AntdButton';
import { Toast } from 'app/components/overlay/Toast';
import { NETWORK_ERROR_MESSAGE } from 'app/core/http/getErrorMessage';
import { setNewPayPassword } from 'app/services/walletAccount';
import { useState } from 'react';
import { walletStyles } from '../walletStyles';
import { PasswordTip } from './PasswordTip';
import { getNewPasswordRules, getRepeatRules } from './passwordRules';

const createControl = () =>
  new AntdFormControl({
    formData: { password: '', repeatPassword: '' },
    rules: {
      password: getNewPasswordRules('密码不可为空'),
      repeatPassword: getRepeatRules('password', '请先输入密码'),
    },
  });

interface PasswordStepProps {
  confirmText: string;
  onSet: () => void;
}

/** The user enters a new payment password twice. */
export function PasswordStep({ confirmText, onSet }: PasswordStepProps) {
  const [control] = useState(createControl);
  const hasPassword = !!useFieldValue(control, 'password');
  const hasRepeated = !!useFieldValue(control, 'repeatPassword');
  const submitOnce = useSubmitOnce({ actionName: '设置支付密码' });
  const row = { control, type: 'password', inputKeyboardType: 'number-pad' } as const;
  const set = () =>
    control.submit(async ({ password }) => {
      if (!(await submitOnce(() => setNewPayPassword(password)))) return Toast.info(NETWORK_ERROR_MESSAGE);
      onSet();
    });
  return (
    <>
      <PasswordTip />
      <AntdForm>
        <AntdFormItem {...row} name="password" placeholder="请输入密码" />
        <AntdFormItem {...row} name="repeatPassword" placeholder="请再次输入密码" />
      </AntdForm>
      <AntdButton
        title={confirmText}
        disabled={!hasPassword || !hasRepeated}
        wrapperStyle={walletStyles.button}
        onPress={set}
      />
    </>
  );
}
