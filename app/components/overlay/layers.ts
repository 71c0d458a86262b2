import { createAtom, useAtom } from 'app/core/atom';
import { useAppState } from 'app/core/store/hooks';

/** An overlay: a dialog, a modal or the bottom sheet. */
export interface Layer {
  /** Overlays that have opened later are higher. */
  zIndex: number;
  /** Called when the user presses the back button. Returns whether the overlay has handled it. */
  onBackKey: () => boolean;
  /** Returns false while another screen covers the one that the overlay belongs to. */
  isVisible: () => boolean;
}

const layers = createAtom<readonly Layer[]>([]);
let lastZIndex = 0;

/** The longest time between the two taps of a double tap. */
const DOUBLE_TAP_MS = 300;
/**
 * Whether an overlay has just opened or closed. Ignore taps then, because they may be the second tap of a double tap.
 */
export const isOverlaySettling = createAtom(false);
let settleTimer: ReturnType<typeof setTimeout> | undefined;

function change(next: readonly Layer[]) {
  layers.set(next);
  isOverlaySettling.set(true);
  clearTimeout(settleTimer);
  // Start the timer only after the change has been rendered, because a busy phone delivers earlier taps only then.
  settleTimer = setTimeout(() => {
    settleTimer = setTimeout(() => isOverlaySettling.set(false), DOUBLE_TAP_MS);
  });
}

export function openLayer(onBackKey: Layer['onBackKey'], isVisible = () => true): Layer {
  lastZIndex += 1;
  const layer = { zIndex: lastZIndex, onBackKey, isVisible };
  change([...layers.get(), layer]);
  return layer;
}

export function closeLayer(layer: Layer) {
  const others = layers.get().filter((other) => other !== layer);
  if (others.length < layers.get().length) change(others);
}

const getTopLayer = () => layers.get().findLast((layer) => layer.isVisible());

/** Lets the topmost overlay handle the back button. Returns whether it did. */
export const handleBackKey = (): boolean => getTopLayer()?.onBackKey() ?? false;

export const subscribeToLayers = layers.subscribe;

/** Returns whether an overlay is open on the current screen. */
export const hasOpenLayer = (): boolean => getTopLayer() !== undefined;

/**
 * Returns the topmost visible overlay. It can also change when the user navigates, because overlays are hidden together
 * with their screen.
 */
export function useTopLayer(): Layer | undefined {
  useAtom(layers);
  return useAppState(() => getTopLayer());
}
