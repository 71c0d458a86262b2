import type { Prize } from 'app/records/lottery';

/** The board's cells, row by row, as places on the ring around the button in the middle. */
export const RING_OF_CELL = [0, 1, 2, 7, undefined, 3, 6, 5, 4];
export const RING = 8;

const LEAST_STEPS = 30;
const STEP_MS = 100;
const SLOWER_MS = 50;
const REST_MS = 500;

export interface Roll {
  /** Moves the light to the next place. */
  step: () => number;
  /** The prize drawn, once it is known; without an id nothing was won. */
  drawn: () => { id?: number } | undefined;
  /** The draw failed, or nobody looks any more. */
  isOver: () => boolean;
  prizes: readonly Prize[];
  pause: (milliseconds: number) => Promise<unknown>;
}

/**
 * Runs the light round the board until it is known what was drawn, and once more round, slower and slower, to stop on
 * it. A draw that is on no cell ends where the light stands.
 */
export async function roll({ step, drawn, isOver, prizes, pause }: Roll): Promise<void> {
  for (let steps = 1; ; steps += 1) {
    await pause(STEP_MS);
    if (isOver()) return;
    const place = step();
    const result = drawn();
    if (steps <= LEAST_STEPS || !result) continue;
    const target = prizes.findIndex(({ id, name }) => (result.id === undefined ? !name : id === result.id));
    if (target < 0 || target >= RING) return;
    if (target === place) break;
  }
  for (let slowed = 1; slowed <= RING && !isOver(); slowed += 1) {
    step();
    await pause(slowed < RING ? STEP_MS + slowed * SLOWER_MS : REST_MS);
  }
}
