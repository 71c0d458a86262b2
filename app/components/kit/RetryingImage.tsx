import { useAutoRetry } from 'app/core/loading/useAutoRetry';
import { useState } from 'react';
import { NativeImage, type NativeImageProps } from './NativeImage';

/** The system's picture. One that was lost on the way is loaded anew as other contents are: at a return, for example. */
export function RetryingImage({ onError, ...props }: NativeImageProps) {
  const [failedLoad, setFailedLoad] = useState<{ count: number; source?: unknown }>({ count: 0 });
  const hasFailed = failedLoad.source !== undefined && failedLoad.source === props.source;
  return (
    <>
      <NativeImage
        key={failedLoad.count}
        {...props}
        onError={(error) => {
          // The phone also fails to load nothing, where only the stand-in is to be seen.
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
