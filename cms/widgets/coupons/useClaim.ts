import { showLoginPopup } from 'app/components/account/showLoginPopup';
import { useClaimOnce } from 'app/components/coupon/useClaimOnce';
import { alert } from 'app/components/dialog/alert';
import { useLateDialog } from 'app/components/dialog/useLateDialog';
import type { FormState } from 'app/components/form/FormState';
import { errorMessageOf, NETWORK_TEXT } from 'app/core/http/errorMessageOf';
import { RequestError } from 'app/core/http/httpClient';
import type { Id } from 'app/core/id';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { getCurrentScreen } from 'app/core/navigation/state';
import { CancelledError } from 'app/core/store/action';
import { useDispatch, useStore } from 'app/core/store/hooks';
import { redeemCodeCoupon, redeemPhoneCoupon } from 'app/services/coupons';
import { useState } from 'react';
import type { ClaimKind, ClaimValues } from './ClaimField';

const GIVEN = '恭喜您！优惠券已放入您的优惠券中心，请至个人中心-我的优惠券查看获取优惠券';

/** Claims by a word at once, by a mobile number once a picture was read. */
export function useClaim(id: Id, kind: ClaimKind) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const { getState } = useStore();
  const once = useClaimOnce();
  const tell = useLateDialog();
  /** Whose picture is being read. */
  const [mobile, setMobile] = useState<string>();

  const tellGiven = () =>
    tell(GIVEN, () =>
      alert('', GIVEN, [
        { text: kind === 'code' ? '确定' : '我知道了' },
        { text: '去查看', type: 'primary', onPress: () => navigation.navigate('Coupons') },
      ]),
    );
  const tellFailure = (failure: unknown) => {
    if (failure instanceof RequestError && failure.status === 401)
      return void alert('', '请先登录后，再操作', [
        { text: '取消' },
        {
          text: '登录',
          type: 'primary',
          onPress: () => navigation.navigate('Login', { operation: 'goBack' }),
        },
      ]);
    return void alert('', errorMessageOf(failure), [{ text: '我知道了' }]);
  };
  /** Answers whether the coupon was given; the person has been told. */
  const redeem = async (send: () => Promise<unknown>): Promise<boolean> => {
    try {
      const isGiven = !!(await once(send));
      if (isGiven) tellGiven();
      else void alert('', NETWORK_TEXT, [{ text: '我知道了' }]);
      return isGiven;
    } catch (failure) {
      if (!(failure instanceof CancelledError)) tellFailure(failure);
      return false;
    }
  };

  const submit = (form: FormState<ClaimValues>) =>
    form.submit(({ code }) => (kind === 'code' ? redeem(() => redeemCodeCoupon(id, code)) : setMobile(code)));

  return {
    mobile,
    leaveCaptcha: () => setMobile(undefined),
    async start(form: FormState<ClaimValues>) {
      if (kind === 'phone' || (await dispatch({ type: 'user/checkLogin' }))) return submit(form);
      const { routeName, params } = getCurrentScreen(getState().router);
      return void showLoginPopup({ navigation, routeName, params, successCallBack: () => void submit(form) });
    },
    async confirmCaptcha(captcha: string) {
      const isGiven = await redeem(() => redeemPhoneCoupon(id, mobile ?? '', captcha));
      if (isGiven) setMobile(undefined);
      return isGiven;
    },
  };
}
