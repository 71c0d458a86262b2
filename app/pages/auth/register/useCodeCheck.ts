import { Toast } from 'app/components/overlay/Toast';
import { getErrorMessage, NETWORK_ERROR_MESSAGE } from 'app/core/http/getErrorMessage';
import { RequestError } from 'app/core/http/httpClient';
import { useDispatch } from 'app/core/store/hooks';
import { validForgotSms, validRegisterSms } from 'app/services/verification';
import { useState } from 'react';
import type { AccountMode, AccountValues } from './accountMode';

/** Lets the server verify the SMS code before the user sets a password. */
export function useCodeCheck({ isReset }: AccountMode) {
  const dispatch = useDispatch();
  const [isChecking, setChecking] = useState(false);

  const check = async ({ account, code, captcha }: AccountValues): Promise<boolean> => {
    setChecking(true);
    try {
      await (isReset ? validForgotSms(account, code, captcha) : validRegisterSms(account, code));
      return true;
    } catch (error) {
      dispatch({ type: 'user/getCaptcha' });
      const isRejected = error instanceof RequestError && error.isRejection;
      Toast.info(getErrorMessage(error, isRejected ? '短信验证码错误' : NETWORK_ERROR_MESSAGE));
      return false;
    } finally {
      setChecking(false);
    }
  };
  return { check, isChecking };
}
