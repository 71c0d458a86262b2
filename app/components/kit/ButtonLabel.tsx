import { createStyles } from 'app/components/style/createStyles';
import type { ReactNode } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Label } from './Label';

interface ButtonLabelProps {
  isWaiting: boolean;
  spinnerColor: string;
  style: StyleProp<TextStyle>;
  children?: ReactNode;
}

/** A button's text. A spinner takes its place in a button that waits, whose neighbours so keep theirs. */
export const ButtonLabel = ({ isWaiting, spinnerColor, style, children }: ButtonLabelProps) => (
  <>
    {isWaiting && (
      <View style={styles.spinner}>
        <ActivityIndicator size="small" color={spinnerColor} />
      </View>
    )}
    <Label style={[style, isWaiting && styles.covered]}>{children}</Label>
  </>
);

const styles = createStyles({
  spinner: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  covered: { opacity: 0 },
});
