import { getErrorMessage } from 'app/core/http/getErrorMessage';
import { RequestError } from 'app/core/http/httpClient';
import { useAutoRetry } from 'app/core/loading/useAutoRetry';
import { useVisibleError } from 'app/core/visibleErrors';
import { images } from 'app/images/index';
import type { StyleProp, ViewStyle } from 'react-native';
import { Button } from '../kit/Button';
import { EmptyState } from '../list/EmptyState';

interface LoadErrorProps {
  /** Loads again; the button waits for its end. */
  onRetry: () => unknown;
  /** The server may have a word to say about it. */
  error?: unknown;
  text?: string;
  style?: StyleProp<ViewStyle>;
}

/** The mall says no, as to an order that is closed: nothing is wrong with the network. */
const isClientError = (error: unknown) => error instanceof RequestError && (error.status ?? 500) < 500;

/**
 * Stands in place of content that could not be loaded. It loads again by a tap, at each return to the screen and when
 * there is a network again.
 */
export function LoadError({ onRetry, error, text = getErrorMessage(error), style }: LoadErrorProps) {
  useVisibleError();
  useAutoRetry(onRetry);
  return (
    <EmptyState
      image={isClientError(error) ? undefined : images['empty/network-empty']}
      text={text}
      style={style}
    >
      <Button type="ghost" size="middleSmall" onClick={onRetry}>
        重新加载
      </Button>
    </EmptyState>
  );
}
