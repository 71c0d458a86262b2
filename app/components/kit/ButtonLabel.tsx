import { createStyles } from 'app/components/style/createStyles';
import type { ReactNode } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Label } from './Label';

interface ButtonLabelProps {
  isLoading: boolean;
  spinnerColor: string;
  style: StyleProp<TextStyle>;
  children?: ReactNode;
}

/** A button's text. A spinner takes its place in a button that waits, whose neighbours so keep theirs. */
export const ButtonLabel = ({ isLoading, spinnerColor, style, children }: ButtonLabelProps) => (
  <>
    {isLoading && (
      <View style={styles.spinner}>
        <ActivityIndicator size="small" color={spinnerColor} />
      </View>
    )}
    <Label style={[style, isLoading && styles.covered]}>{children}</Label>
  </>
);

const styles = createStyles({
  spinner: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  covered: { opacity: 0 },
});
