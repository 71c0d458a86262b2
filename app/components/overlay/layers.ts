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
let lastZIndex = 0;

/** The second of two quick taps comes no later. */
const DOUBLE_TAP_MS = 300;
/** Whether something has opened or closed so recently that a tap is still meant for what was there before. */
export const isOverlaySettling = createAtom(false);
let settleTimer: ReturnType<typeof setTimeout> | undefined;

function change(next: readonly Layer[]) {
  layers.set(next);
  isOverlaySettling.set(true);
  clearTimeout(settleTimer);
  // A busy phone keeps the taps while it draws the change.
  settleTimer = setTimeout(() => {
    settleTimer = setTimeout(() => isOverlaySettling.set(false), DOUBLE_TAP_MS);
  });
}

export function openLayer(onBackKey: Layer['onBackKey'], isSeen = () => true): Layer {
  lastZIndex += 1;
  const layer = { zIndex: lastZIndex, onBackKey, isSeen };
  change([...layers.get(), layer]);
  return layer;
}

export function closeLayer(layer: Layer) {
  const others = layers.get().filter((other) => other !== layer);
  if (others.length < layers.get().length) change(others);
}

const getTopLayer = () => layers.get().findLast((layer) => layer.isSeen());

/** The back key belongs to what lies highest. */
export const handleBackKey = (): boolean => getTopLayer()?.onBackKey() ?? false;

export const subscribeToLayers = layers.subscribe;

/** Whether anything lies over the screen. */
export const hasOpenLayer = (): boolean => getTopLayer() !== undefined;

/** What lies highest is all that people get at. A change of screen may bring another into sight. */
export function useTopLayer(): Layer | undefined {
  useAtom(layers);
  return useAppState(() => getTopLayer());
}
