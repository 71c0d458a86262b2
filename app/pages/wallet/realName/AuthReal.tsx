import { AsyncContent } from 'app/components/AsyncContent';
import { Screen } from 'app/components/Screen';
import { useDispatch } from 'app/core/store/hooks';
import { useLiveRequest } from 'app/core/store/useLiveRequest';
import { useEffect } from 'react';
import { RealName } from './RealName';

/** Shows that a wallet's owner is who they say. */
export default function AuthReal() {
  const dispatch = useDispatch();
  const request = useLiveRequest({ type: 'auth/getRealNameAuthState' });
  const { data } = request;
  // Keeps the "not verified" tag of the Me tab in line with what this screen shows.
  useEffect(() => {
    if (data) void dispatch({ type: 'wallet/getWalletAccountStatus' });
  }, [data, dispatch]);
  return (
    <Screen headerTitle="实名认证">
      <AsyncContent {...request}>
        {(told) => (
          <RealName key={told.quorvelWalletAccount.status} told={told} onHandedIn={request.refetch} />
        )}
      </AsyncContent>
    </Screen>
  );
}
