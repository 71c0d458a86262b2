import { createAtom, useAtom } from 'app/core/atom';
import { useAppState } from 'app/core/store/hooks';

/** One thing that lies over the screens: a dialog, a modal or the bottom sheet. */
export interface Layer {
  /** Whatever opened later lies higher. */
  zIndex: number;
  /** Answers whether the key was this layer's business. */
  onBackKey: () => boolean;
  /** False while the screen that it belongs to is covered. */
  isSeen: () => boolean;
}

const layers = createAtom<readonly Layer[]>([]);
let highest = 0;

/** The second of two quick taps comes no later. */
const SECOND_TAP_MS = 300;
/** Whether something has opened or closed so recently that a tap is still meant for what was there before. */
export const isOverlaySettling = createAtom(false);
let settling: ReturnType<typeof setTimeout> | undefined;

function change(next: readonly Layer[]) {
  layers.set(next);
  isOverlaySettling.set(true);
  clearTimeout(settling);
  // A busy phone keeps the taps while it draws the change.
  settling = setTimeout(() => {
    settling = setTimeout(() => isOverlaySettling.set(false), SECOND_TAP_MS);
  });
}

export function openLayer(onBackKey: Layer['onBackKey'], isSeen = () => true): Layer {
  highest += 1;
  const layer = { zIndex: highest, onBackKey, isSeen };
  change([...layers.get(), layer]);
  return layer;
}

export function closeLayer(layer: Layer) {
  const others = layers.get().filter((other) => other !== layer);
  if (others.length < layers.get().length) change(others);
}

const getHighest = () => layers.get().findLast((layer) => layer.isSeen());

/** The back key belongs to what lies highest. */
export const handleBackKey = (): boolean => getHighest()?.onBackKey() ?? false;

export const onLayers = layers.subscribe;

/** Whether anything lies over the screen. */
export const hasLayers = (): boolean => getHighest() !== undefined;

/** What lies highest is all that people get at. A change of screen may bring another into sight. */
export function useHighest(): Layer | undefined {
  useAtom(layers);
  return useAppState(() => getHighest());
}
