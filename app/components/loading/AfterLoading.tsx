import { useHasElapsed } from 'app/core/useHasElapsed';
import { type ReactNode, useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { DelayedSpinner } from './DelayedSpinner';

/** On a slow line a screen that is whole matters more than one that stands still. */
const TIMEOUT_MS = 2000;

/** False until the answer is there that may put something above or beside. What was in sight once stays there. */
export function useIsLayoutStable(isLoading: boolean): boolean {
  const isLate = useHasElapsed(TIMEOUT_MS);
  const isStable = useRef(false);
  isStable.current ||= !isLoading || isLate;
  return isStable.current;
}

interface AfterLoadingProps {
  /** An answer is on its way that may put something above. */
  isLoading: boolean;
  /** Of the place that stays free until then. */
  placeholderStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** What stands below a part that comes with an answer: it comes into sight after that, and stays there. */
export function AfterLoading({ isLoading, placeholderStyle, children }: AfterLoadingProps) {
  if (useIsLayoutStable(isLoading)) return children;
  return (
    <View key="waiting" style={placeholderStyle}>
      <DelayedSpinner />
    </View>
  );
}
