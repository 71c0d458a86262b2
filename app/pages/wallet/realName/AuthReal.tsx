import { AsyncContent } from 'app/components/AsyncContent';
import { Screen } from 'app/components/Screen';
import { useActionRequest } from 'app/core/loading/useActionRequest';
import { useDispatch } from 'app/core/store/hooks';
import { useEffect } from 'react';
import { RealName } from './RealName';

/** Shows that a wallet's owner is who they say. */
export default function AuthReal() {
  const dispatch = useDispatch();
  const request = useActionRequest({ type: 'auth/getRealNameAuthState' }, { refetchOn: 'stale' });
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
