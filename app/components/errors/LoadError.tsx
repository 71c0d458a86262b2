import { getErrorMessage } from 'app/core/http/getErrorMessage';
import { RequestError } from 'app/core/http/httpClient';
import { useAutoRetry } from 'app/core/loading/useAutoRetry';
import { useVisibleError } from 'app/core/visibleErrors';
import { images } from 'app/images/index';
import type { StyleProp, ViewStyle } from 'react-native';
import { Button } from '../kit/Button';
import { EmptyState } from '../list/EmptyState';

interface LoadErrorProps {
  /** Loads the content again. If it returns a promise, the button ignores further taps until that settles. */
  onRetry: () => unknown;
  /** The error of the request. Its message is shown, which may come from the server. */
  error?: unknown;
  /** Replaces the message of `error`. */
  text?: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * Whether the server rejected the request, for example because an order is closed. The network is then fine, so don't
 * show the image of a lost connection.
 */
const isClientError = (error: unknown) => error instanceof RequestError && (error.status ?? 500) < 500;

/**
 * Replaces content that failed to load. It is loaded again when the user taps the button or returns to the screen, and
 * when the network is back.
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
