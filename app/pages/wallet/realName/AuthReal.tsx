import { AsyncContent } from 'app/components/loading/AsyncContent';
import { Screen } from 'app/components/screen/Screen';
import { useActionRequest } from 'app/core/loading/useActionRequest';
import { useDispatch } from 'app/core/store/hooks';
import { useEffect } from 'react';
import { RealNameForm } from './RealNameForm';

/** Verifies the identity of a wallet's owner. */
export default function AuthReal() {
  const dispatch = useDispatch();
  const request = useActionRequest({ type: 'auth/getRealNameAuthState' }, { refetchOn: 'stale' });
  const { data } = request;
  // Updates the tag "未实名认证" on the Me tab, so that it matches the status on this screen.
  useEffect(() => {
    if (data) void dispatch({ type: 'wallet/getWalletAccountStatus' });
  }, [data, dispatch]);
  return (
    <Screen headerTitle="实名认证">
      <AsyncContent {...request}>
        {(initialAccount) => (
          <RealNameForm
            key={initialAccount.quorvelWalletAccount.status}
            initialAccount={initialAccount}
            onSubmitted={request.refetch}
          />
        )}
      </AsyncContent>
    </Screen>
  );
}
