interface Size {
  width: number;
  height: number;
}

/** The size in the same proportions, as wide or as high as the target. */
export function scaleSize({ width, height }: Size, target: { width: number } | { height: number }): Size {
  return 'width' in target
    ? { width: target.width, height: (height / width) * target.width }
    : { width: (width / height) * target.height, height: target.height };
}
