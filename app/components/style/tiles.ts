/**
 * Tile widths are rounded down to a multiple of 1/128. Android adds them up as 32-bit numbers, and with widths such as
 * thirds, the rounding error would wrap the last tile onto the next line.
 */
const STEPS_PER_UNIT = 128;

/** Returns the width of a tile, so that exactly `columns` tiles fit into a row with `flexWrap`. */
export const getTileWidth = (rowWidth: number, columns: number, gap = 0) =>
  Math.floor(((rowWidth - gap * (columns - 1)) / columns) * STEPS_PER_UNIT) / STEPS_PER_UNIT;

/** Like `getTileWidth`, but as a percentage, if the width of the row is unknown. It doesn't support gaps. */
export const getTileWidthPercent = (columns: number) => `${100 / columns - 0.01}%` as const;
