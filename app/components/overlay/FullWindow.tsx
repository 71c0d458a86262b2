import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardAvoider } from './KeyboardAvoider';

/** Fills the window. The system bars and the keyboard don't cover its content. */
export function FullWindow({ children }: { children: ReactNode }) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.window, { paddingTop: top, paddingBottom: bottom }]}>
      <KeyboardAvoider style={styles.content}>{children}</KeyboardAvoider>
    </View>
  );
}

const styles = createStyles({
  window: { flex: 1, backgroundColor: colors.white },
  content: { flex: 1 },
});
