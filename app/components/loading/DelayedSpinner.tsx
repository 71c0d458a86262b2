import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { useHasElapsed } from 'app/core/useHasElapsed';
import { ActivityIndicator } from 'react-native';
import { FadeIn } from '../kit/FadeIn';
import { useHeightPending } from './useHeightPending';

/** Loading shorter than this shows nothing: a spinner that only flashes makes an app feel slow. */
const TIMEOUT_MS = 300;

/** Stands where content will be, when that takes its time. */
export function DelayedSpinner() {
  useHeightPending(true);
  return (
    useHasElapsed(TIMEOUT_MS) && (
      <FadeIn style={styles.box} accessibilityLabel="加载中">
        <ActivityIndicator size="small" color={colors.inkSoft} />
      </FadeIn>
    )
  );
}

const styles = createStyles({
  box: { height: 55, alignItems: 'center', justifyContent: 'center' },
});
