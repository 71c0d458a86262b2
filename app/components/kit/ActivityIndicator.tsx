import { colors } from 'app/components/style/theme';
import { useHasElapsed } from 'app/core/useHasElapsed';
import { ActivityIndicator as Spinner, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { ToastBox, useIsToastVisible } from '../overlay/Toast';
import { FadeIn } from './FadeIn';

/** Show nothing if loading takes less than this, because a box that only flashes makes the app feel slow. */
const SPINNER_DELAY_MS = 200;

interface ActivityIndicatorProps {
  animating: boolean;
  /**
   * By default the spinner and `text` are in a dark box that covers the parent view. False shows only the spinner,
   * which takes up space in the layout.
   */
  toast?: boolean;
  text?: string;
  size?: 'small' | 'large';
  color?: string;
  style?: StyleProp<ViewStyle>;
}

/** Shows that something is loading. */
export function ActivityIndicator({
  animating,
  toast = true,
  text = '加载中...',
  size,
  color = colors.accent,
  style,
}: ActivityIndicatorProps) {
  if (!animating) return null;
  return toast ? <LoadingBox text={text} /> : <Spinner size={size} color={color} style={style} />;
}

/**
 * A dark box with a spinner. It is hidden while a toast is visible, because both appear in the middle of the screen.
 */
function LoadingBox({ text }: { text: string }) {
  const isLate = useHasElapsed(SPINNER_DELAY_MS);
  const isToastVisible = useIsToastVisible();
  return (
    isLate &&
    !isToastVisible && (
      <FadeIn style={StyleSheet.absoluteFill} pointerEvents="none">
        <ToastBox kind="loading" content={text} />
      </FadeIn>
    )
  );
}
