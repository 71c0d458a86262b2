import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { KeyboardAvoider } from './KeyboardAvoider';

interface CenteredWindowProps {
  children: ReactNode;
  /** Called when the user taps outside of the content. */
  onMaskPress?: () => void;
}

/** Shows its content in the middle of the window, above the keyboard, and dims everything behind it. */
export const CenteredWindow = ({ children, onMaskPress }: CenteredWindowProps) => (
  <KeyboardAvoider style={styles.window}>
    {onMaskPress ? (
      <Pressable style={styles.mask} onPress={onMaskPress} accessibilityLabel="关闭" />
    ) : (
      <View style={styles.mask} />
    )}
    {children}
  </KeyboardAvoider>
);

const styles = createStyles({
  window: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  mask: { ...StyleSheet.absoluteFill, backgroundColor: colors.mask },
});
