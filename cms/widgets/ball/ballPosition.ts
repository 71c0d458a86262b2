/** Distance of a ball from the left and bottom edges of the page. */
export interface BallPosition {
  left: number;
  bottom: number;
}

export const BALL_SIZE = 48;
const MIN_TOP = 60;

export interface Bounds {
  width: number;
  height: number;
  /** How much of the ball stays visible when it is hidden behind an edge, in percent. */
  visiblePercent: number;
}

const clampToRange = (value: number, max: number) => Math.min(Math.max(value, 0), max);

/**
 * Returns the ball's position after a drag. The ball stays on the page, but a part of it can be hidden behind the left
 * or right edge.
 */
export function moveBall(
  start: BallPosition,
  moved: { dx: number; dy: number },
  bounds: Bounds,
): BallPosition {
  const { width, height, visiblePercent } = bounds;
  const left = start.left + moved.dx;
  const hidden = (BALL_SIZE * (100 - visiblePercent)) / 100;
  const visibleLeft = left < 0 ? -hidden : left > width - BALL_SIZE ? width - BALL_SIZE + hidden : left;
  return { left: visibleLeft, bottom: clampToRange(start.bottom - moved.dy, height - BALL_SIZE - MIN_TOP) };
}

export type Edge = 'left' | 'right' | undefined;

/** Returns the edge that the ball is at, if any. There it shows another image. */
export const getEdge = ({ left }: BallPosition, { width }: Bounds): Edge =>
  left <= 0 ? 'left' : left >= width - BALL_SIZE ? 'right' : undefined;

export const isHidden = ({ left }: BallPosition, { width }: Bounds) => left < 0 || left > width - BALL_SIZE;

const TAP_MS = 500;
const MAX_TAP_DISTANCE = 5;

export const isTap = (from: BallPosition, to: BallPosition, milliseconds: number) =>
  milliseconds < TAP_MS &&
  Math.abs(to.left - from.left) < MAX_TAP_DISTANCE &&
  Math.abs(to.bottom - from.bottom) < MAX_TAP_DISTANCE;
