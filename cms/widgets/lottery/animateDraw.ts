import type { Prize } from 'app/domain/lottery';

/**
 * For each cell of the 3x3 board, row by row: its index when counting clockwise from the top left corner. The button in
 * the middle has none.
 */
export const RING_INDEX_BY_CELL = [0, 1, 2, 7, undefined, 3, 6, 5, 4];
export const RING_LENGTH = 8;

const MIN_STEPS = 30;
const STEP_MS = 100;
const SLOWDOWN_MS = 50;
const FINAL_PAUSE_MS = 500;

export interface DrawAnimation {
  /** Moves the highlight to the next cell, and returns its index. */
  step: () => number;
  /** Returns undefined until the result has arrived. A result without an ID means that the user hasn't won. */
  getResult: () => { id?: number } | undefined;
  /** Whether the draw has failed or the user has left the page. */
  isCancelled: () => boolean;
  prizes: readonly Prize[];
  pause: (milliseconds: number) => Promise<unknown>;
}

/**
 * Moves the highlight around the board until the result has arrived. Then it slows down for one more round, and stops
 * on the prize. If the prize isn't on the board, it stops immediately.
 */
export async function animateDraw({
  step,
  getResult,
  isCancelled,
  prizes,
  pause,
}: DrawAnimation): Promise<void> {
  for (let steps = 1; ; steps += 1) {
    await pause(STEP_MS);
    if (isCancelled()) return;
    const index = step();
    const result = getResult();
    if (steps <= MIN_STEPS || !result) continue;
    const target = prizes.findIndex(({ id, name }) => (result.id === undefined ? !name : id === result.id));
    if (target < 0 || target >= RING_LENGTH) return;
    if (target === index) break;
  }
  for (let slowStep = 1; slowStep <= RING_LENGTH && !isCancelled(); slowStep += 1) {
    step();
    await pause(slowStep < RING_LENGTH ? STEP_MS + slowStep * SLOWDOWN_MS : FINAL_PAUSE_MS);
  }
}
