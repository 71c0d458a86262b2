import { showLoginPopup } from 'app/components/account/showLoginPopup';
import { useSubmitOnce } from 'app/components/dialog/useSubmitOnce';
import { Toast } from 'app/components/overlay/Toast';
import { setLoginControl } from 'app/core/globals';
import { RequestError } from 'app/core/http/httpClient';
import { useIsCovered, useNavigation } from 'app/core/navigation/NavigationContext';
import { CancelledError } from 'app/core/store/action';
import { reportFailure } from 'app/core/store/failures';
import { getExchangeCode } from 'app/services/exchange';
import { useEffect, useRef } from 'react';

/**
 * Claims the certificate for the code from a link. If that fails, it tries again whenever the user returns to the
 * screen, for example from the login.
 */
export function useClaimExchangeCode(params: { code?: string }) {
  const { code } = params;
  const navigation = useNavigation();
  const isCovered = useIsCovered();
  const claim = useRef<{ code?: string; state?: 'running' | 'done' }>({}).current;
  const openCertificates = () => navigation.navigate('ArbitrageExchange');
  const submitOnce = useSubmitOnce({
    actionName: '领取',
    resultScreen: { name: '兑换资格', open: openCertificates },
    targetId: code ?? '',
  });
  const latest = useRef({ params, isCovered, submitOnce });
  latest.current = { params, isCovered, submitOnce };

  useEffect(() => {
    if (claim.code !== code) Object.assign(claim, { code, state: undefined });
    if (!code || isCovered || claim.state) return;
    const offerLogin = () => {
      if (latest.current.isCovered) return;
      setLoginControl({ buttonName: '登录领兑换资格', handle: () => undefined });
      showLoginPopup({ navigation, routeName: 'ArbitrageList', params: latest.current.params });
    };
    claim.state = 'running';
    latest.current
      .submitOnce(() => getExchangeCode(code))
      .then(
        (response) => {
          claim.state = 'done';
          // Remove the code from the URL, because reloading the page in a browser would claim it again.
          navigation.setParams({ code: undefined });
          Toast.info(response?.message || '领取成功');
        },
        (error: unknown) => {
          // `submitOnce` throws a `CancelledError` if the outcome is unknown. Don't send the code again then, because
          // it may have been claimed.
          claim.state = error instanceof CancelledError ? 'done' : undefined;
          if (error instanceof RequestError && error.status === 401) offerLogin();
          else reportFailure(error);
        },
      );
  }, [code, isCovered, claim, navigation]);
}
