import { showLoginPopup } from 'app/components/account/showLoginPopup';
import { Toast } from 'app/components/kit/Toast';
import type { RequestError } from 'app/core/http/httpClient';
import { useIsCovered, useNavigation } from 'app/core/navigation/NavigationContext';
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
  const newest = useRef({ params, isCovered });
  newest.current = { params, isCovered };

  useEffect(() => {
    if (claim.code !== code) Object.assign(claim, { code, state: undefined });
    if (!code || isCovered || claim.state) return;
    const offerLogin = () => {
      if (newest.current.isCovered) return;
      setLoginControl({ buttonName: '登录领兑换资格', handle: () => undefined });
      showLoginPopup({ navigation, routeName: 'ArbitrageList', params: newest.current.params });
    };
    claim.state = 'running';
    getExchangeCode(code).then(
      (answer) => {
        claim.state = 'done';
        Toast.info(answer?.message || '领取成功');
      },
      (failure: RequestError) => {
        // What may have been claimed isn't claimed again: the list shows it.
        claim.state = failure.isLost ? 'done' : undefined;
        if (failure.status === 401) offerLogin();
        else reportFailure(failure);
      },
    );
  }, [code, isCovered, claim, navigation]);
}
