import { colors } from 'app/components/style/theme';
import { useHasElapsed } from 'app/core/useHasElapsed';
import { ActivityIndicator as Spinner, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { ToastBox, useIsToastVisible } from '../overlay/Toast';
import { FadeIn } from './FadeIn';

/** What is quicker than this needs no sign that it takes time. */
const TIMEOUT_MS = 200;

interface ActivityIndicatorProps {
  animating: boolean;
  /** False draws the spinner alone, in its place in the layout. */
  toast?: boolean;
  text?: string;
  size?: 'small' | 'large';
  color?: string;
  style?: StyleProp<ViewStyle>;
}

/** Tells that something is loading: over the screen it stands in, or as a plain spinner. */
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

/** Leaves its place to a message for as long as one is there. */
function LoadingBox({ text }: { text: string }) {
  const isLate = useHasElapsed(TIMEOUT_MS);
  const hasMessage = useIsToastVisible();
  return (
    isLate &&
    !hasMessage && (
      <FadeIn style={StyleSheet.absoluteFill} pointerEvents="none">
        <ToastBox kind="loading" content={text} />
      </FadeIn>
    )
  );
}
