import { ActivityIndicator } from 'app/components/kit/ActivityIndicator';
import { LogoHeader } from 'app/components/screen/LogoHeader';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { useLoading } from 'app/core/store/hooks';
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';

interface AccountFormLayoutProps {
  /** Replaces the default action of the back arrow and the back button. */
  onGoBack?: () => void;
  children: ReactNode;
  /** Shown at the bottom of the screen, or below the form if the form is taller than the screen. */
  footer?: ReactNode;
}

/** The screen layout of all account forms: logo, scrolling form and loading indicator. */
export function AccountFormLayout({ onGoBack, children, footer }: AccountFormLayoutProps) {
  const isSending = useLoading(
    'user/login',
    'user/register',
    'user/registerWithBind',
    'user/forgotPwd',
    'user/oldBindPhone',
  );
  return (
    <View style={styles.page}>
      <LogoHeader leftExecutionFunction={onGoBack} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.scrolled}>
        <View style={styles.content}>{children}</View>
        {footer}
      </ScrollView>
      <ActivityIndicator animating={isSending} />
    </View>
  );
}

const styles = createStyles({
  page: { flex: 1, backgroundColor: colors.white },
  scrolled: { flexGrow: 1, justifyContent: 'space-between' },
  content: { paddingHorizontal: 36, paddingBottom: 24 },
});
