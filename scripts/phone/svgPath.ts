const NUMBER = /\s*[-+]?(\d+\.?\d*|\.\d+)(e[-+]?\d+)?\s*,?/iy;
/** A flag of an arc. No separator is needed after it. */
const FLAG = /\s*[01],?/y;
const COMMAND = /\s*([a-z])/iy;

/** The arguments of each command. They may be repeated. */
const values: Partial<Record<string, readonly RegExp[]>> = {
  m: [NUMBER, NUMBER],
  l: [NUMBER, NUMBER],
  h: [NUMBER],
  v: [NUMBER],
  c: Array(6).fill(NUMBER),
  s: Array(4).fill(NUMBER),
  q: Array(4).fill(NUMBER),
  t: [NUMBER, NUMBER],
  a: [NUMBER, NUMBER, NUMBER, FLAG, FLAG, NUMBER, NUMBER],
  z: [],
};

/** Whether native code can parse the SVG path. An invalid one crashes the app. */
export function isSvgPath(text: string): boolean {
  const path = text.trimEnd();
  let position = 0;
  const take = (pattern: RegExp) => {
    pattern.lastIndex = position;
    const found = pattern.exec(path);
    if (found) position = pattern.lastIndex;
    return found;
  };
  while (position < path.length) {
    const isFirst = position === 0;
    const command = take(COMMAND)?.[1].toLowerCase() ?? '';
    const following = values[command];
    if (!following || (isFirst && command !== 'm')) return false;
    do {
      if (!following.every(take)) return false;
    } while (following.length > 0 && /[-+.\d]/.test(path.charAt(position)));
  }
  return true;
}
