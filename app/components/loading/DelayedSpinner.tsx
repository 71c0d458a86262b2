import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { useHasElapsed } from 'app/core/useHasElapsed';
import type { ReactNode } from 'react';
import { ActivityIndicator } from 'react-native';
import { FadeIn } from '../kit/FadeIn';
import { useHeightPending } from './useHeightPending';

interface DelayedSpinnerProps {
  /** Shown instead of the spinner: `SkeletonBlock`s in the layout of the content. */
  skeleton?: ReactNode;
}

/** Show nothing if loading takes less than this, because a spinner that only flashes makes the app feel slow. */
const SPINNER_DELAY_MS = 300;

/** Placeholder for content that takes a while to load. */
export function DelayedSpinner({ skeleton }: DelayedSpinnerProps) {
  useHeightPending(true);
  return (
    useHasElapsed(SPINNER_DELAY_MS) && (
      <FadeIn style={!skeleton && styles.box} accessibilityLabel="加载中">
        {skeleton ?? <ActivityIndicator size="small" color={colors.inkSoft} />}
      </FadeIn>
    )
  );
}

const styles = createStyles({
  box: { height: 55, alignItems: 'center', justifyContent: 'center' },
});
