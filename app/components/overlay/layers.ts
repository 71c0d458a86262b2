/** One thing that lies over the screens: a dialog, a modal or the bottom sheet. */
export interface Layer {
  /** Whatever opened later lies higher. */
  zIndex: number;
  /** Answers whether the key was this layer's business. */
  onBackKey: () => boolean;
  /** False while the screen that it belongs to is covered. */
  isSeen: () => boolean;
}

let layers: readonly Layer[] = [];
let highest = 0;

export function openLayer(onBackKey: Layer['onBackKey'], isSeen = () => true): Layer {
  highest += 1;
  const layer = { zIndex: highest, onBackKey, isSeen };
  layers = [...layers, layer];
  return layer;
}

export function closeLayer(layer: Layer) {
  layers = layers.filter((other) => other !== layer);
}

/** The back key belongs to what lies highest. */
export const handleBackKey = (): boolean => layers.findLast((layer) => layer.isSeen())?.onBackKey() ?? false;
