import { useSubmitOnce } from 'app/components/dialog/useSubmitOnce';
import { LabeledFieldInput } from 'app/components/form/LabeledFieldInput';
import { type Rules, required } from 'app/components/form/rules';
import { useForm } from 'app/components/form/useForm';
import { ActivityIndicator } from 'app/components/kit/ActivityIndicator';
import { FullButton } from 'app/components/kit/FullButton';
import { Text } from 'app/components/kit/Text';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { passwordRule } from 'app/core/regexRules';
import { useDispatch, useLoading } from 'app/core/store/hooks';
import { ScrollView, View } from 'react-native';

interface Passwords {
  oldPassword: string;
  newPassword: string;
}

const getPasswordRules = (missing: string): Rules<Passwords> => [
  required(missing),
  { pattern: passwordRule, message: '密码格式不正确,请输入6-16位数字、字母或符号' },
];

/** Changes the password of a user who knows the current one. */
export default function UpdatePwd({ navigation }: ScreenProps) {
  const dispatch = useDispatch();
  const form = useForm<Passwords>();
  const isSaving = useLoading('user/changePassword');
  const submitOnce = useSubmitOnce({ actionName: '修改密码' });
  const change = async (pwdInfo: Passwords) => {
    const isChanged = await submitOnce(() => dispatch({ type: 'user/changePassword', payload: { pwdInfo } }));
    if (isChanged) await navigation.navigate('Me');
  };
  return (
    <Screen headerTitle="修改密码">
      <ScrollView keyboardShouldPersistTaps="handled">
        <Text numberOfLines={2} style={styles.note}>
          请输入6-20位英文大小写字母、数字或符号组合密码
        </Text>
        <View style={styles.form}>
          <LabeledFieldInput
            form={form}
            id="oldPassword"
            rules={getPasswordRules('请输入旧密码')}
            placeholder="请输入原密码"
            secureTextEntry
            inputStyle={styles.input}
          />
          <LabeledFieldInput
            form={form}
            id="newPassword"
            rules={getPasswordRules('请输入新密码')}
            placeholder="请输入新密码"
            secureTextEntry
            inputStyle={styles.input}
          />
        </View>
        <FullButton isInset text="确认" onPress={() => form.submit(change)} />
      </ScrollView>
      <ActivityIndicator animating={isSaving} />
    </Screen>
  );
}

const styles = createStyles({
  note: { ...font.note, margin: space.lg, textAlign: 'center' },
  form: { backgroundColor: colors.white },
  input: { textAlign: 'left' },
});
