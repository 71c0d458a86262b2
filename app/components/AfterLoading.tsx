import { useHasElapsed } from 'app/core/useHasElapsed';
import { type ReactNode, useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { DelayedSpinner } from './kit/DelayedSpinner';

/** On a slow line a screen that is whole matters more than one that stands still. */
const TIMEOUT_MS = 2000;

/** False until the answer is there that may put something above or beside. What was in sight once stays there. */
export function useIsInPlace(isAsking: boolean): boolean {
  const isLate = useHasElapsed(TIMEOUT_MS);
  const isInPlace = useRef(false);
  isInPlace.current ||= !isAsking || isLate;
  return isInPlace.current;
}

interface AfterAnswerProps {
  /** An answer is on its way that may put something above. */
  isLoading: boolean;
  /** Of the place that stays free until then. */
  waitingStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** What stands below a part that comes with an answer: it comes into sight after that, and stays there. */
export function AfterLoading({ isLoading, waitingStyle, children }: AfterAnswerProps) {
  if (useIsInPlace(isLoading)) return children;
  return (
    <View key="waiting" style={waitingStyle}>
      <DelayedSpinner />
    </View>
  );
}
