/**
 * Returns a number from `from` to `to`. The same seed always returns the same number, so that the seed data are the
 * same after every start.
 */
export function seededNumber(seed: string | number, from: number, to: number): number {
  let hash = 2166136261;
  for (const sign of String(seed)) hash = Math.imul(hash ^ sign.charCodeAt(0), 16777619) >>> 0;
  hash = Math.imul(hash ^ (hash >>> 15), 2246822519) >>> 0;
  return from + (((hash ^ (hash >>> 13)) >>> 0) % (to - from + 1));
}

export const seededChoice = <T>(seed: string | number, list: readonly T[]): T =>
  list[seededNumber(seed, 0, list.length - 1)];

export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;
