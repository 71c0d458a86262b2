import { createCell, useCell } from 'app/core/cell';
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

const layers = createCell<readonly Layer[]>([]);
let highest = 0;

export function openLayer(onBackKey: Layer['onBackKey'], isSeen = () => true): Layer {
  highest += 1;
  const layer = { zIndex: highest, onBackKey, isSeen };
  layers.set([...layers.get(), layer]);
  return layer;
}

export function closeLayer(layer: Layer) {
  layers.set(layers.get().filter((other) => other !== layer));
}

/** The back key belongs to what lies highest. */
export const handleBackKey = (): boolean =>
  layers
    .get()
    .findLast((layer) => layer.isSeen())
    ?.onBackKey() ?? false;

export const onLayers = layers.subscribe;

/** Whether anything lies over the screen. */
export const hasLayers = (): boolean => layers.get().some((layer) => layer.isSeen());

/** The same for who draws it: a modal is out of sight with its screen. */
export function useHasLayers(): boolean {
  useCell(layers);
  return useAppState(() => hasLayers());
}

/** What lies highest is all that a screen reader reads. */
export const useIsHighest = (layer: Layer): boolean => useCell(layers).at(-1) === layer;
