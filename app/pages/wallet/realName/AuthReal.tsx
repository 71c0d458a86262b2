import { Answered } from 'app/components/Answered';
import { Header } from 'app/components/Header';
import { useAsked } from 'app/core/store/hooks';
import { View } from 'react-native';
import { walletStyles } from '../walletStyles';
import { RealName } from './RealName';

/** Shows that a wallet's owner is who they say. */
export default function AuthReal() {
  const question = useAsked({ type: 'auth/getRealNameAuthState' });
  return (
    <View style={walletStyles.screen}>
      <Header headerTitle="实名认证" />
      <Answered {...question}>{(told) => <RealName told={told} onHandedIn={question.askAgain} />}</Answered>
    </View>
  );
}
