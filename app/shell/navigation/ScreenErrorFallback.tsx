import { Button } from 'app/components/kit/Button';
import { Text } from 'app/components/kit/Text';
import { Header } from 'app/components/screen/Header';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { View } from 'react-native';

/** Shown instead of a screen that failed to render. */
export function ScreenErrorFallback({ onRetry }: { onRetry: () => void }) {
  return (
    <View style={styles.screen}>
      <Header />
      <View style={styles.body}>
        <Text style={styles.text}>页面出了点问题</Text>
        <Button type="ghost" size="middle" onClick={onRetry}>
          重新加载
        </Button>
      </View>
    </View>
  );
}

const styles = createStyles({
  screen: { flex: 1, backgroundColor: colors.white },
  body: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.lg },
  text: { color: colors.inkSoft },
});
