import { useAutoRetry } from 'app/core/loading/useAutoRetry';
import { useState } from 'react';
import { NativeImage, type NativeImageProps } from './NativeImage';

/** The system's picture. One that was lost on the way is loaded anew as other contents are: at a return, for example. */
export function RetryingImage({ onError, ...props }: NativeImageProps) {
  const [loss, setLoss] = useState<{ count: number; source?: unknown }>({ count: 0 });
  const isLost = loss.source !== undefined && loss.source === props.source;
  return (
    <>
      <NativeImage
        key={loss.count}
        {...props}
        onError={(failure) => {
          // The phone also fails to load nothing, where only the stand-in is to be seen.
          if (props.source) setLoss({ ...loss, source: props.source });
          onError?.(failure);
        }}
      />
      {isLost && <Retry onRetry={() => setLoss({ count: loss.count + 1 })} />}
    </>
  );
}

function Retry({ onRetry }: { onRetry: () => unknown }) {
  useAutoRetry(onRetry);
  return null;
}
