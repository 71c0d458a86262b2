import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { useKeyboardThatIsUp } from 'app/core/device/keyboard';
import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Pressable, StyleSheet } from 'react-native';

interface CenteredWindowProps {
  children: ReactNode;
  onMaskPress?: () => void;
}

/** Dims everything below and keeps its content in the middle of what the keyboard leaves free. */
export function CenteredWindow({ children, onMaskPress }: CenteredWindowProps) {
  useKeyboardThatIsUp();
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.window}>
      <Pressable
        style={styles.mask}
        onPress={onMaskPress}
        accessible={!!onMaskPress}
        focusable={!!onMaskPress}
        accessibilityLabel={onMaskPress && '关闭'}
      />
      {children}
    </KeyboardAvoidingView>
  );
}

const styles = createStyles({
  window: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  mask: { ...StyleSheet.absoluteFill, backgroundColor: colors.mask },
});
