import { useAccountLoadState } from 'app/components/account/useAccountLoadState';
import { showCommonDialog } from 'app/components/dialog/showCommonDialog';
import { useOpenWhenFocused } from 'app/components/dialog/useOpenWhenFocused';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState } from 'app/core/store/hooks';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { CodeStep } from './CodeStep';
import { PasswordStep } from './PasswordStep';

interface SetPasswordProps {
  title: string;
  confirmText: string;
  successText: string;
  onSet?: () => unknown;
}

/** Sets the first payment password or replaces a forgotten one. The user first has to enter an SMS code. */
export function SetPassword({ title, confirmText, successText, onSet }: SetPasswordProps) {
  const navigation = useNavigation();
  const openWhenFocused = useOpenWhenFocused();
  const profile = useAccountLoadState();
  const mobile = useAppState(({ user }) => user.userInfo.mobile);
  const [isVerified, setVerified] = useState(false);
  const finish = () => {
    onSet?.();
    openWhenFocused(successText, () => showCommonDialog({ text: successText, onDismiss: navigation.goBack }));
  };
  return (
    <Screen headerTitle={title} onGoBack={isVerified ? () => setVerified(false) : undefined}>
      <ScrollView keyboardShouldPersistTaps="handled">
        {/* Hidden instead of unmounted, so that the countdown until the next code continues. */}
        <View style={isVerified && styles.hidden}>
          <AsyncContent {...profile} data={mobile}>
            {(loadedMobile) => <CodeStep mobile={loadedMobile} onNext={() => setVerified(true)} />}
          </AsyncContent>
        </View>
        {isVerified && <PasswordStep confirmText={confirmText} onSet={finish} />}
      </ScrollView>
    </Screen>
  );
}

const styles = createStyles({ hidden: { display: 'none' } });
