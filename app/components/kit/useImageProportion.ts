import { readImageSize } from 'app/core/device/imageSize';
import { useEffect, useState } from 'react';

/** Height by width of pictures seen before: they take their place at once. */
const known = new Map<string, number>();

/** A picture's height divided by its width, once it is known. */
export function useImageProportion(address: string | undefined): number | undefined {
  const [, setArrived] = useState(0);
  useEffect(() => {
    if (!address || known.has(address)) return;
    let isCurrent = true;
    readImageSize(address)
      .then(({ width, height }) => {
        if (!width || !height) return;
        known.set(address, height / width);
        if (isCurrent) setArrived((count) => count + 1);
      })
      .catch(() => {});
    return () => {
      isCurrent = false;
    };
  }, [address]);
  return address ? known.get(address) : undefined;
}
