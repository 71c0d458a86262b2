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

/**
 * The text of a button, or a spinner while loading. The text then stays in the layout but is transparent, so that the
 * button keeps its width.
 */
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
