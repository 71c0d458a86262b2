import { Answered } from 'app/components/Answered';
import { Screen } from 'app/components/Screen';
import { useAsked } from 'app/core/store/hooks';
import { RealName } from './RealName';

/** Shows that a wallet's owner is who they say. */
export default function AuthReal() {
  const question = useAsked({ type: 'auth/getRealNameAuthState' });
  return (
    <Screen headerTitle="实名认证">
      <Answered {...question}>{(told) => <RealName told={told} onHandedIn={question.askAgain} />}</Answered>
    </Screen>
  );
}
