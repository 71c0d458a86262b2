import { readImageSize } from 'app/core/device/imageSize';
import { useAutoRetry } from 'app/core/loading/useAutoRetry';
import { useCallback, useEffect, useState } from 'react';

/** Height by width of pictures seen before: they take their place at once. */
const known = new Map<string, number>();

/** A picture's height divided by its width, once it is known. */
export function useImageProportion(address: string | undefined): number | undefined {
  const [answer, setAnswer] = useState({ isLost: false });
  const ask = useCallback(async () => {
    if (!address || known.has(address)) return;
    const size = await readImageSize(address).catch(() => undefined);
    if (size?.width && size.height) known.set(address, size.height / size.width);
    setAnswer({ isLost: !size });
  }, [address]);
  useEffect(() => void ask(), [ask]);
  useAutoRetry(ask, answer.isLost);
  return address ? known.get(address) : undefined;
}
