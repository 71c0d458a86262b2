import type { Prize } from 'app/domain/lottery';

/** The board's cells, row by row, as places on the ring around the button in the middle. */
export const RING_INDEX_BY_CELL = [0, 1, 2, 7, undefined, 3, 6, 5, 4];
export const RING_LENGTH = 8;

const MIN_STEPS = 30;
const STEP_MS = 100;
const SLOWDOWN_MS = 50;
const FINAL_PAUSE_MS = 500;

export interface DrawAnimation {
  /** Moves the light to the next place. */
  step: () => number;
  /** The prize drawn, once it is known; without an id nothing was won. */
  getResult: () => { id?: number } | undefined;
  /** The draw failed, or nobody looks any more. */
  isCancelled: () => boolean;
  prizes: readonly Prize[];
  pause: (milliseconds: number) => Promise<unknown>;
}

/**
 * Runs the light round the board until it is known what was drawn, and once more round, slower and slower, to stop on
 * it. A draw that is on no cell ends where the light stands.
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
