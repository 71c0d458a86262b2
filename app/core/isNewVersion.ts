const PARTS = 3;

/** Whether the candidate is newer than the installed version; three parts count. */
export function isNewVersion(installed: string, candidate: string): boolean {
  const [old, next] = [installed, candidate].map((version) => version.split('.'));
  for (let part = 0; part < PARTS; part += 1) {
    const difference = Number(next[part] ?? 0) - Number(old[part] ?? 0);
    if (difference !== 0) return !(difference < 0);
  }
  return false;
}
