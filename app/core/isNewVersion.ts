const PARTS = 3;

/** Whether the candidate is newer than the installed version. Compares only the first three parts. */
export function isNewVersion(installed: string, candidate: string): boolean {
  const [current, next] = [installed, candidate].map((version) => version.split('.'));
  for (let part = 0; part < PARTS; part += 1) {
    const difference = Number(next[part] ?? 0) - Number(current[part] ?? 0);
    // `!(… < 0)` instead of `> 0`, so that a part that isn't a number counts as newer.
    if (difference !== 0) return !(difference < 0);
  }
  return false;
}
