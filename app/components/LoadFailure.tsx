import { useFailureInSight } from 'app/core/failuresInSight';
import { errorMessageOf } from 'app/core/http/errorMessageOf';
import { RequestError } from 'app/core/http/httpClient';
import { useAutoRetry } from 'app/core/loading/useAutoRetry';
import { images } from 'app/images';
import type { StyleProp, ViewStyle } from 'react-native';
import { Button } from './kit/Button';
import { EmptyState } from './list/EmptyState';

interface LoadFailureProps {
  /** Loads again; the button waits for its end. */
  onRetry: () => unknown;
  /** The server may have a word to say about it. */
  failure?: unknown;
  text?: string;
  style?: StyleProp<ViewStyle>;
}

/** The mall says no, as to an order that is closed: nothing is wrong with the network. */
const hasAnswer = (failure: unknown) => failure instanceof RequestError && (failure.status ?? 500) < 500;

/**
 * Stands in place of content that could not be loaded. It loads again by a tap, at each return to the screen and when
 * there is a network again.
 */
export function LoadFailure({ onRetry, failure, text = errorMessageOf(failure), style }: LoadFailureProps) {
  useFailureInSight();
  useAutoRetry(onRetry);
  return (
    <EmptyState
      image={hasAnswer(failure) ? undefined : images['empty/network-empty']}
      text={text}
      style={style}
    >
      <Button type="ghost" size="middleSmall" onClick={onRetry}>
        重新加载
      </Button>
    </EmptyState>
  );
}
