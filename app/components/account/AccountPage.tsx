import { LogoHeader } from 'app/components/LogoHeader';
import { createStyles } from 'app/components/style/createStyles';
import { theme } from 'app/components/style/theme';
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';

interface AccountPageProps {
  /** What the arrow and the back key do in place of going back. */
  onGoBack?: () => void;
  children: ReactNode;
  /** Stays at the lower edge. */
  footer?: ReactNode;
}

/** The page of every account form. */
export const AccountPage = ({ onGoBack, children, footer }: AccountPageProps) => (
  <View style={styles.page}>
    <LogoHeader leftExecutionFunction={onGoBack} />
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
      {children}
    </ScrollView>
    {footer}
  </View>
);

const styles = createStyles({
  page: { flex: 1, backgroundColor: theme.white },
  content: { paddingHorizontal: 36, paddingBottom: 24 },
});
