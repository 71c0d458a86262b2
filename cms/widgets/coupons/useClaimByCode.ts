import { showLoginPopup } from 'app/components/account/showLoginPopup';
import { useClaimCouponOnce } from 'app/components/coupon/useClaimCouponOnce';
import { alert } from 'app/components/dialog/alertDialog';
import { useOpenWhenFocused } from 'app/components/dialog/useOpenWhenFocused';
import type { FormState } from 'app/components/form/FormState';
import { getErrorMessage, NETWORK_ERROR_MESSAGE } from 'app/core/http/getErrorMessage';
import { RequestError } from 'app/core/http/httpClient';
import type { Id } from 'app/core/id';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { getCurrentScreen } from 'app/core/navigation/state';
import { CancelledError } from 'app/core/store/action';
import { useDispatch, useStore } from 'app/core/store/hooks';
import { redeemCodeCoupon, redeemPhoneCoupon } from 'app/services/coupons';
import { useState } from 'react';
import type { ClaimMethod, ClaimValues } from './ClaimField';

const SUCCESS_MESSAGE = '恭喜您！优惠券已放入您的优惠券中心，请至个人中心-我的优惠券查看获取优惠券';
const LOGIN_REQUIRED = '请先登录后，再操作';

/** Claims a coupon with a code word, or with a phone number after the user has solved a captcha. */
export function useClaimByCode(id: Id, kind: ClaimMethod) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const { getState } = useStore();
  const submitOnce = useClaimCouponOnce();
  const openWhenFocused = useOpenWhenFocused();
  /** The phone number that gets the coupon. Set while the captcha dialog is open. */
  const [mobile, setMobile] = useState<string>();

  const showSuccess = () =>
    openWhenFocused(SUCCESS_MESSAGE, () =>
      alert('', SUCCESS_MESSAGE, [
        { text: kind === 'code' ? '确定' : '我知道了' },
        { text: '去查看', type: 'primary', onPress: () => navigation.navigate('Coupons') },
      ]),
    );
  const showMessage = (text: string) => openWhenFocused(text, () => alert('', text, [{ text: '我知道了' }]));
  const showError = (error: unknown) => {
    if (!(error instanceof RequestError && error.status === 401)) return showMessage(getErrorMessage(error));
    return openWhenFocused(LOGIN_REQUIRED, () =>
      alert('', LOGIN_REQUIRED, [
        { text: '取消' },
        {
          text: '登录',
          type: 'primary',
          onPress: () => navigation.navigate('Login', { operation: 'goBack' }),
        },
      ]),
    );
  };
  /** Claims the coupon and shows the result to the user. Resolves to whether it was claimed. */
  const redeem = async (send: () => Promise<unknown>): Promise<boolean> => {
    try {
      const isClaimed = !!(await submitOnce(send));
      if (isClaimed) showSuccess();
      else showMessage(NETWORK_ERROR_MESSAGE);
      return isClaimed;
    } catch (error) {
      if (!(error instanceof CancelledError)) showError(error);
      return false;
    }
  };

  const submit = (form: FormState<ClaimValues>) =>
    form.submit(({ code }) => (kind === 'code' ? redeem(() => redeemCodeCoupon(id, code)) : setMobile(code)));

  return {
    mobile,
    closeCaptcha: () => setMobile(undefined),
    async start(form: FormState<ClaimValues>) {
      if (kind === 'phone' || (await dispatch({ type: 'user/checkLogin' }))) return submit(form);
      const { routeName, params } = getCurrentScreen(getState().router);
      return void showLoginPopup({ navigation, routeName, params, successCallBack: () => void submit(form) });
    },
    async confirmCaptcha(captcha: string) {
      const isClaimed = await redeem(() => redeemPhoneCoupon(id, mobile ?? '', captcha));
      if (isClaimed) setMobile(undefined);
      return isClaimed;
    },
  };
}
