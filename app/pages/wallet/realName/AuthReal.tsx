import { Answered } from 'app/components/Answered';
import { Screen } from 'app/components/Screen';
import { useAsked, useDispatch } from 'app/core/store/hooks';
import { useEffect } from 'react';
import { RealName } from './RealName';

/** Shows that a wallet's owner is who they say. */
export default function AuthReal() {
  const dispatch = useDispatch();
  const question = useAsked({ type: 'auth/getRealNameAuthState' });
  const { answer } = question;
  // Keeps the "not verified" tag of the Me tab in line with what this screen shows.
  useEffect(() => {
    if (answer) void dispatch({ type: 'wallet/getWalletAccountStatus' });
  }, [answer, dispatch]);
  return (
    <Screen headerTitle="实名认证">
      <Answered {...question}>{(told) => <RealName told={told} onHandedIn={question.askAgain} />}</Answered>
    </Screen>
  );
}
