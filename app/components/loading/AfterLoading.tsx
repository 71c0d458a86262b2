import { useHasElapsed } from 'app/core/useHasElapsed';
import { type ReactNode, useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { DelayedSpinner } from './DelayedSpinner';

/** Stop waiting after this time, because on a slow connection an incomplete screen is worse than a layout shift. */
const TIMEOUT_MS = 2000;

/**
 * Returns false while something above or next to the component is loading, because that could cause a layout shift.
 * Returns true after two seconds at the latest, and then stays true, so that visible content never disappears. Use
 * `AfterLoading` if you only need to hide the component.
 */
export function useIsLayoutStable(isLoading: boolean): boolean {
  const isLate = useHasElapsed(TIMEOUT_MS);
  const isStable = useRef(false);
  isStable.current ||= !isLoading || isLate;
  return isStable.current;
}

interface AfterLoadingProps {
  /** Whether something above is still loading. */
  isLoading: boolean;
  /** Style of the placeholder until then. Use it to reserve the height of the content. */
  placeholderStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Avoids a layout shift: shows its children only when the content above them has loaded, or after two seconds. */
export function AfterLoading({ isLoading, placeholderStyle, children }: AfterLoadingProps) {
  if (useIsLayoutStable(isLoading)) return children;
  return (
    <View key="waiting" style={placeholderStyle}>
      <DelayedSpinner />
    </View>
  );
}
