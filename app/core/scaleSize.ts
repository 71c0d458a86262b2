interface Size {
  width: number;
  height: number;
}

/** Scales a size to the given width or height and keeps the aspect ratio. */
export function scaleSize({ width, height }: Size, target: { width: number } | { height: number }): Size {
  return 'width' in target
    ? { width: target.width, height: (height / width) * target.width }
    : { width: (width / height) * target.height, height: target.height };
}
