import { CouponCard } from 'app/components/coupon/CouponCard';
import { type CouponDefinition, toCouponCardProps } from 'app/components/coupon/toCouponCardProps';
import { useSubmitOnce } from 'app/components/dialog/useSubmitOnce';
import { type CaptchaHandle, CaptchaImageContainer } from 'app/components/form/CaptchaImageContainer';
import { LabeledFieldInput } from 'app/components/form/LabeledFieldInput';
import { required } from 'app/components/form/rules';
import { useForm } from 'app/components/form/useForm';
import { FullButton } from 'app/components/kit/FullButton';
import { ScrollView } from 'app/components/kit/ScrollView';
import { Toast, toastAndWait } from 'app/components/overlay/Toast';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { NETWORK_ERROR_MESSAGE } from 'app/core/http/getErrorMessage';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useDispatch } from 'app/core/store/hooks';
import { useIsMounted } from 'app/core/useIsMounted';
import type { UserPromotion } from 'app/domain/coupon';
import { useRef } from 'react';
import { View } from 'react-native';

export interface Params extends CouponDefinition, UserPromotion {
  /** Reloads the coupon list on the previous screen. */
  fetchData?: () => void;
}

interface Gift {
  userName: string;
  captcha: string;
}

/** Form for giving a coupon to a friend. */
export default function Donation({ navigation, params }: ScreenProps<Params>) {
  const dispatch = useDispatch();
  const form = useForm<Gift>();
  const captchaImage = useRef<CaptchaHandle>(null);
  const isMounted = useIsMounted();
  const openCoupons = () => {
    params.fetchData?.();
    return navigation.goBack();
  };
  const submitOnce = useSubmitOnce({
    actionName: '转赠',
    resultScreen: { name: '您的优惠券', open: openCoupons },
    targetId: params.id,
  });

  const give = async ({ userName, captcha }: Gift) => {
    const payload = { userName, captcha, userPromotionId: params.id };
    const send = () => dispatch({ type: 'user/donationCoupons', payload });
    const isGiven = await submitOnce(send).catch((error) => {
      void captchaImage.current?.refreshCaptcha();
      throw error;
    });
    if (!isGiven) return Toast.info(NETWORK_ERROR_MESSAGE);
    params.fetchData?.();
    if (!isMounted()) return undefined;
    await toastAndWait('info', '转赠成功', 2);
    if (isMounted()) await navigation.goBack();
  };
  const submit = () => {
    form.setFieldValue('captcha', form.getFieldValue('captcha')?.trim() ?? '');
    return form.submit(give);
  };

  return (
    <Screen headerTitle="转赠优惠券">
      <ScrollView keyboardShouldPersistTaps="handled">
        <CouponCard {...toCouponCardProps(params, params)} />
        <View style={styles.form}>
          <LabeledFieldInput
            form={form}
            id="userName"
            rules={[required('请输入用户名/手机号')]}
            maxLength={16}
            placeholder="请输入要转赠好友的手机号"
            inputStyle={styles.input}
          >
            手机号
          </LabeledFieldInput>
          <LabeledFieldInput
            form={form}
            id="captcha"
            rules={[required('请输入图片验证码')]}
            maxLength={4}
            autoCapitalize="none"
            placeholder="请输入图片验证码"
            inputStyle={styles.input}
            extra={<CaptchaImageContainer ref={captchaImage} style={styles.captcha} />}
          >
            验证码
          </LabeledFieldInput>
        </View>
        <FullButton isInset text="确认转赠" style={styles.button} onPress={submit} />
      </ScrollView>
    </Screen>
  );
}

const styles = createStyles({
  form: { backgroundColor: colors.white },
  input: { textAlign: 'left' },
  captcha: { marginRight: 0 },
  button: { backgroundColor: colors.red },
});
