import { FullButton } from 'app/components/kit/FullButton';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';

interface InvoiceStepProps {
  /** The form fields. */
  children: ReactNode;
  /** Shown below the form fields. */
  footer: ReactNode;
  buttonText: string;
  onPress: () => unknown;
}

/** One step of the form for a new invoice title, with the button to continue or submit. */
export const InvoiceStep = ({ children, footer, buttonText, onPress }: InvoiceStepProps) => (
  <>
    <ScrollView style={styles.page} keyboardShouldPersistTaps="handled">
      <View style={styles.form}>{children}</View>
      {footer}
    </ScrollView>
    <FullButton text={buttonText} onPress={onPress} />
  </>
);

const styles = createStyles({
  page: { flex: 1 },
  form: { backgroundColor: colors.white },
});
