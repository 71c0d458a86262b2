/** A ball's place from the page's left and lower edge. */
export interface Place {
  left: number;
  bottom: number;
}

export const BALL = 48;
const ROOM_ABOVE = 60;

export interface Bounds {
  width: number;
  height: number;
  /** How much of the ball stays in sight behind an edge, in percent. */
  visiblePercent: number;
}

const within = (value: number, most: number) => Math.min(Math.max(value, 0), most);

/** Where a finger that has moved so far puts the ball: behind an edge a part of it stays in sight. */
export function placeOf(rest: Place, moved: { dx: number; dy: number }, bounds: Bounds): Place {
  const { width, height, visiblePercent } = bounds;
  const left = rest.left + moved.dx;
  const hidden = (BALL * (100 - visiblePercent)) / 100;
  const kept = left < 0 ? -hidden : left > width - BALL ? width - BALL + hidden : left;
  return { left: kept, bottom: within(rest.bottom - moved.dy, height - BALL - ROOM_ABOVE) };
}

export type Side = 'left' | 'right' | undefined;

/** At which edge the ball shows its other picture. */
export const sideOf = ({ left }: Place, { width }: Bounds): Side =>
  left <= 0 ? 'left' : left >= width - BALL ? 'right' : undefined;

export const isHidden = ({ left }: Place, { width }: Bounds) => left < 0 || left > width - BALL;

const TAP_MS = 500;
const TAP_ROOM = 5;

export const isTap = (from: Place, to: Place, milliseconds: number) =>
  milliseconds < TAP_MS &&
  Math.abs(to.left - from.left) < TAP_ROOM &&
  Math.abs(to.bottom - from.bottom) < TAP_ROOM;
