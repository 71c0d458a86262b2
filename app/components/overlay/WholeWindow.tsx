import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { useKeyboardThatIsUp } from 'app/core/device/keyboard';
import type { ReactNode } from 'react';
import { KeyboardAvoidingView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** Covers the whole window, with its content clear of the system's bars and the keyboard. */
export function WholeWindow({ children }: { children: ReactNode }) {
  useKeyboardThatIsUp();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.window, { paddingTop: top, paddingBottom: bottom }]}>
      <KeyboardAvoidingView behavior="padding" style={styles.content}>
        {children}
      </KeyboardAvoidingView>
    </View>
  );
}

const styles = createStyles({
  window: { flex: 1, backgroundColor: colors.white },
  content: { flex: 1 },
});
