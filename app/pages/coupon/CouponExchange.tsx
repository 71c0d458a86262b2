import { showLoginPopup } from 'app/components/account/showLoginPopup';
import { alert } from 'app/components/dialog/alertDialog';
import { useOpenWhenFocused } from 'app/components/dialog/useOpenWhenFocused';
import { LabeledFieldInput } from 'app/components/form/LabeledFieldInput';
import { required } from 'app/components/form/rules';
import { useForm } from 'app/components/form/useForm';
import { Button } from 'app/components/kit/Button';
import { Image } from 'app/components/kit/Image';
import { Toast } from 'app/components/overlay/Toast';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space, theme } from 'app/components/style/theme';
import { getScale } from 'app/components/style/windowSize';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { couponExchange } from 'app/core/regexRules';
import { useDispatch } from 'app/core/store/hooks';
import { images } from 'app/images';
import { View } from 'react-native';
import { useClaimCouponCode } from './useClaimCouponCode';

/** Screen for claiming a coupon by its code. Guests log in first. */
export default function CouponExchange({ navigation }: ScreenProps) {
  const form = useForm<{ couponCode: string }>();
  const claimByCode = useClaimCouponCode();
  const showDialogOrToast = useOpenWhenFocused();
  const dispatch = useDispatch();
  const claim = async ({ couponCode }: { couponCode: string }) => {
    if (!(await dispatch({ type: 'user/checkLogin' })))
      return showLoginPopup({ navigation, routeName: 'CouponExchange' });
    const { success, msg } = await claimByCode(couponCode);
    if (!success) return Toast.info(msg, 2);
    showDialogOrToast(msg, () =>
      alert('', msg, [
        { text: '确定' },
        { text: '去查看', type: 'primary', onPress: () => navigation.navigate('Coupons') },
      ]),
    );
  };
  const submit = () => {
    form.setFieldValue('couponCode', form.getFieldValue('couponCode')?.trim() ?? '');
    return form.submit(claim);
  };
  return (
    <Screen headerTitle="券码领券">
      <View>
        <Image
          source={images['coupon/exchange']}
          isNoDefault
          style={{ width: '100%', height: IMAGE_HEIGHT * getScale() }}
        />
        <LabeledFieldInput
          form={form}
          id="couponCode"
          rules={[
            required('券码不可为空，请输入券码'),
            { pattern: couponExchange, message: '券码错误！请核对后再输入' },
          ]}
          placeholder="请输入券码"
          autoCapitalize="none"
          autoCorrect={false}
          wrapStyle={styles.row}
          inputStyle={styles.input}
          extra={
            <Button type="primary" size="middle" onClick={submit}>
              确定
            </Button>
          }
        />
      </View>
    </Screen>
  );
}

const IMAGE_HEIGHT = 240;

const styles = createStyles({
  row: {
    position: 'absolute',
    top: space.lg,
    left: space.lg,
    right: space.lg,
    // Makes the gap above and below the button as wide as the one next to it.
    paddingVertical: 2,
    paddingRight: space.xs,
    borderBottomWidth: 0,
    borderRadius: theme.radius_sm,
    backgroundColor: colors.white,
  },
  input: { textAlign: 'left' },
});
