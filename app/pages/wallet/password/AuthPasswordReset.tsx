import { showCommonDialog } from 'app/components/dialog/showCommonDialog';
import { useOpenWhenFocused } from 'app/components/dialog/useOpenWhenFocused';
import { useSubmitOnce } from 'app/components/dialog/useSubmitOnce';
import { AntdForm } from 'app/components/form/antd/AntdForm';
import { AntdFormControl } from 'app/components/form/antd/AntdFormControl';
import { AntdFormItem } from 'app/components/form/antd/AntdFormItem';
import { AntdFormValidator as is } from 'app/components/form/antd/AntdFormValidator';
import { AntdButton } from 'app/components/kit/AntdButton';
import { Screen } from 'app/components/screen/Screen';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { resetPayPassword } from 'app/services/walletAccount';
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { walletStyles } from '../walletStyles';
import { PasswordTip } from './PasswordTip';
import { getNewPasswordRules, getRepeatRules } from './passwordRules';

const createControl = () =>
  new AntdFormControl({
    formData: { oldPassword: '', newPassword: '', repeatPassword: '' },
    rules: {
      oldPassword: [is.required('旧密码不可为空')],
      newPassword: getNewPasswordRules('新密码不可为空'),
      repeatPassword: getRepeatRules('newPassword', '请先输入新密码'),
    },
  });

/** Changes the payment password of a user who knows the current one. */
export default function AuthPasswordReset({ navigation }: ScreenProps) {
  const [control] = useState(createControl);
  const showDialogOrToast = useOpenWhenFocused();
  const submitOnce = useSubmitOnce({ actionName: '修改支付密码' });
  const row = { control, type: 'password', inputKeyboardType: 'number-pad' } as const;
  const change = () =>
    control.submit(async ({ oldPassword, newPassword }) => {
      await submitOnce(() => resetPayPassword(oldPassword, newPassword));
      const text = '新支付密码修改成功！';
      showDialogOrToast(text, () => showCommonDialog({ text, onDismiss: navigation.goBack }));
    });
  return (
    <Screen headerTitle="修改支付密码">
      <ScrollView keyboardShouldPersistTaps="handled">
        <PasswordTip />
        <AntdForm>
          <AntdFormItem {...row} name="oldPassword" placeholder="请输入旧密码" />
          <AntdFormItem {...row} name="newPassword" placeholder="请输入新密码" />
          <AntdFormItem {...row} name="repeatPassword" placeholder="请再次输入新密码" />
        </AntdForm>
        <AntdButton title="确认" wrapperStyle={walletStyles.button} onPress={change} />
      </ScrollView>
    </Screen>
  );
}
