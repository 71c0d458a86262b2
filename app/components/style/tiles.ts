/**
 * Android adds 32-bit numbers, and breaks a row whose tiles exceed it by no more than their error, as thirds may. Such
 * parts of a unit it adds without one.
 */
const STEPS_PER_UNIT = 128;

/** How wide each tile is where so many share a row that wraps. */
export const getTileWidth = (room: number, columns: number, gap = 0) =>
  Math.floor(((room - gap * (columns - 1)) / columns) * STEPS_PER_UNIT) / STEPS_PER_UNIT;

/** The same for tiles without a gap, as a share of whatever room there is: a hair less than theirs. */
export const getTileWidthPercent = (columns: number) => `${100 / columns - 0.01}%` as const;
