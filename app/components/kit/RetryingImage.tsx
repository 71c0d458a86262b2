import { useAutoRetry } from 'app/core/loading/useAutoRetry';
import { useState } from 'react';
import { NativeImage, type NativeImageProps } from './NativeImage';

/** An image that is loaded again after an error: when the user returns to the screen, or when the network is back. */
export function RetryingImage({ onError, ...props }: NativeImageProps) {
  const [failedLoad, setFailedLoad] = useState<{ count: number; source?: unknown }>({ count: 0 });
  const hasFailed = failedLoad.source !== undefined && failedLoad.source === props.source;
  return (
    <>
      <NativeImage
        key={failedLoad.count}
        {...props}
        onError={(error) => {
          // Phones also report an error if there is no source, only a placeholder. Ignore it.
          if (props.source) setFailedLoad({ ...failedLoad, source: props.source });
          onError?.(error);
        }}
      />
      {hasFailed && <Retry onRetry={() => setFailedLoad({ count: failedLoad.count + 1 })} />}
    </>
  );
}

function Retry({ onRetry }: { onRetry: () => unknown }) {
  useAutoRetry(onRetry);
  return null;
}
