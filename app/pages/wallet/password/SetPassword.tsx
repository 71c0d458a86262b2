import { Answered } from 'app/components/Answered';
import { showCommonDialog } from 'app/components/dialog/showCommonDialog';
import { Header } from 'app/components/Header';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState, useLoad } from 'app/core/store/hooks';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { walletStyles } from '../walletStyles';
import { CodeStep } from './CodeStep';
import { PasswordStep } from './PasswordStep';

interface SetPasswordProps {
  title: string;
  confirmText: string;
  successText: string;
  onSet?: () => unknown;
}

/** Sets a payment password in two steps, for the first time or in place of a forgotten one. */
export function SetPassword({ title, confirmText, successText, onSet }: SetPasswordProps) {
  const navigation = useNavigation();
  const profile = useLoad({ type: 'user/getUserLevel' });
  const mobile = useAppState(({ user }) => user.userInfo.mobile);
  const [isProven, setProven] = useState(false);
  const finish = () => {
    onSet?.();
    showCommonDialog({ text: successText, onDismiss: navigation.goBack });
  };
  return (
    <View style={walletStyles.screen}>
      <Header headerTitle={title} onGoBack={isProven ? () => setProven(false) : undefined} />
      <ScrollView keyboardShouldPersistTaps="handled">
        {isProven ? (
          <PasswordStep confirmText={confirmText} onSet={finish} />
        ) : (
          <Answered {...profile} answer={mobile}>
            {(known) => <CodeStep mobile={known} onNext={() => setProven(true)} />}
          </Answered>
        )}
      </ScrollView>
    </View>
  );
}
