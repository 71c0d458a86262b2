import { createRecentValues } from 'app/core/createRecentValues';
import { readImageSize } from 'app/core/device/imageSize';
import { useAutoRetry } from 'app/core/loading/useAutoRetry';
import { useCallback, useEffect, useMemo, useState } from 'react';

/** Proportions of recent images by URL, so that an image shown again has its height from the start. */
const proportions = createRecentValues<number>(500);

/** Returns an image's height divided by its width, or undefined until the image has loaded. */
export function useImageProportion(url: string | undefined): number | undefined {
  const remembered = useMemo(() => (url ? proportions.get(url) : undefined), [url]);
  const [latest, setLatest] = useState<{ url?: string; proportion?: number; hasFailed?: boolean }>({});
  const loaded = latest.url === url ? latest : {};
  const load = useCallback(async () => {
    if (!url || remembered) return;
    const size = await readImageSize(url).catch(() => undefined);
    const proportion = size?.width && size.height ? size.height / size.width : undefined;
    if (proportion) proportions.set(url, proportion);
    setLatest({ url, proportion, hasFailed: !size });
  }, [url, remembered]);
  useEffect(() => void load(), [load]);
  useAutoRetry(load, loaded.hasFailed ?? false);
  return remembered ?? loaded.proportion;
}
