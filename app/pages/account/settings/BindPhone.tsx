import { accountFormStyles } from 'app/components/account/accountFormStyles';
import { SendCodeButton } from 'app/components/account/SendCodeButton';
import { CaptchaImageContainer } from 'app/components/form/CaptchaImageContainer';
import { inputStyles } from 'app/components/form/inputStyles';
import { LabeledFieldInput } from 'app/components/form/LabeledFieldInput';
import { required } from 'app/components/form/rules';
import { StaticText } from 'app/components/form/StaticText';
import { useForm, useIsFormValid } from 'app/components/form/useForm';
import { ActivityIndicator } from 'app/components/kit/ActivityIndicator';
import { FullButton } from 'app/components/kit/FullButton';
import { Text } from 'app/components/kit/Text';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { mobileRule } from 'app/core/regexRules';
import { useAppState, useDispatch, useLoading } from 'app/core/store/hooks';
import { notRepeat } from 'app/core/validators';
import type { MobileForm } from 'app/domain/registration';
import { codePurpose } from 'app/domain/verification';
import { ScrollView, View } from 'react-native';

/** Changes the account's mobile number. */
export default function BindPhone({ navigation }: ScreenProps) {
  const dispatch = useDispatch();
  const current = useAppState(({ user }) => user.userInfo.mobile);
  const form = useForm<MobileForm>();
  const isReadyForCode = useIsFormValid(form, ['mobile', 'captcha']);
  const isSaving = useLoading('user/postMobileCode');
  const change = async (bindInfo: MobileForm) => {
    const isChanged = await dispatch({ type: 'user/postMobileCode', payload: { bindInfo } });
    if (isChanged) await navigation.navigate('Me');
  };
  const fieldProps = { showRequiredFlag: false, labelStyle: styles.label, inputStyle: styles.input };
  return (
    <Screen headerTitle="修改手机号">
      <ScrollView keyboardShouldPersistTaps="handled">
        <View style={styles.form}>
          <View style={inputStyles.inputWrap}>
            <Text style={[inputStyles.inputLabel, styles.label]}>当前手机号</Text>
            <StaticText value={current} style={[inputStyles.input, styles.input]} />
          </View>
          <LabeledFieldInput
            {...fieldProps}
            form={form}
            id="mobile"
            rules={[
              required('请输入新手机号'),
              { pattern: mobileRule, message: '请输入正确的手机号' },
              { validator: notRepeat(current), message: '新手机号不能与旧手机号相同' },
            ]}
            keyboardType="phone-pad"
          >
            更换手机号
          </LabeledFieldInput>
          <LabeledFieldInput
            {...fieldProps}
            form={form}
            id="captcha"
            rules={[
              required('请输入图片验证码'),
              { pattern: /^.{4}$/, message: '请输入正确长度的图片验证码' },
            ]}
            extra={<CaptchaImageContainer style={accountFormStyles.captcha} />}
          >
            图片验证码
          </LabeledFieldInput>
          <LabeledFieldInput
            {...fieldProps}
            form={form}
            id="code"
            rules={[required('请输入短信验证码')]}
            keyboardType="numeric"
            autoComplete="one-time-code"
            extra={
              <SendCodeButton
                type={codePurpose.mobileChange}
                smsInfo={() => form.getFieldsValue()}
                isDisabled={!isReadyForCode}
                valiBeforeFn={() => form.validateFields(['mobile', 'captcha'])}
              />
            }
          >
            短信验证码
          </LabeledFieldInput>
        </View>
        <FullButton
          text="确认"
          style={styles.button}
          textStyle={styles.buttonText}
          onPress={() => form.submit(change)}
        />
      </ScrollView>
      <ActivityIndicator animating={isSaving} />
    </Screen>
  );
}

const styles = createStyles({
  form: { backgroundColor: colors.white },
  label: { width: 72.8 },
  input: { textAlign: 'left' },
  button: { height: 42, marginTop: 64, backgroundColor: colors.white },
  buttonText: { color: colors.accent },
});
