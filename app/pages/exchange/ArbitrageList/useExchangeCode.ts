import { showLoginPopup } from 'app/components/account/showLoginPopup';
import { useSubmitOnce } from 'app/components/dialog/useSubmitOnce';
import { Toast } from 'app/components/kit/Toast';
import { RequestError } from 'app/core/http/httpClient';
import { useIsCovered, useNavigation } from 'app/core/navigation/NavigationContext';
import { CancelledError } from 'app/core/store/action';
import { reportFailure } from 'app/core/store/failures';
import { setLoginControl } from 'app/core/valueHolders';
import { getExchangeCode } from 'app/services/exchange';
import { useEffect, useRef } from 'react';

/**
 * Claims the certificate of the code that a link has brought: when the screen appears and at each return to it, as
 * from the login, until it is there.
 */
export function useExchangeCode(params: { code?: string }) {
  const { code } = params;
  const navigation = useNavigation();
  const isCovered = useIsCovered();
  const claim = useRef<{ code?: string; state?: 'running' | 'done' }>({}).current;
  const openCertificates = () => navigation.navigate('ArbitrageExchange');
  const once = useSubmitOnce({
    act: '领取',
    place: { name: '兑换资格', open: openCertificates },
    to: code ?? '',
  });
  const newest = useRef({ params, isCovered, once });
  newest.current = { params, isCovered, once };

  useEffect(() => {
    if (claim.code !== code) Object.assign(claim, { code, state: undefined });
    if (!code || isCovered || claim.state) return;
    const offerLogin = () => {
      if (newest.current.isCovered) return;
      setLoginControl({ buttonName: '登录领兑换资格', handle: () => undefined });
      showLoginPopup({ navigation, routeName: 'ArbitrageList', params: newest.current.params });
    };
    claim.state = 'running';
    newest.current
      .once(() => getExchangeCode(code))
      .then(
        (answer) => {
          claim.state = 'done';
          Toast.info(answer?.message || '领取成功');
        },
        (failure: unknown) => {
          // What may have been claimed isn't claimed again.
          claim.state = failure instanceof CancelledError ? 'done' : undefined;
          if (failure instanceof RequestError && failure.status === 401) offerLogin();
          else reportFailure(failure);
        },
      );
  }, [code, isCovered, claim, navigation]);
}
