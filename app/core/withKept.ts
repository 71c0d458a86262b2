const isPlain = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' &&
  value !== null &&
  (Array.isArray(value) || Object.getPrototypeOf(value) === Object.prototype);

/** An answer with each part that says what it said before taken from there: whoever draws that part needn't again. */
export function withKept<Answer>(before: unknown, answer: Answer): Answer {
  if (Object.is(before, answer)) return answer;
  if (!isPlain(before) || !isPlain(answer) || Array.isArray(before) !== Array.isArray(answer)) return answer;
  const parts = Object.entries(answer).map(([key, part]) => [key, withKept(before[key], part)] as const);
  const isSame =
    parts.length === Object.keys(before).length &&
    parts.every(([key, part]) => key in before && Object.is(part, before[key]));
  if (isSame) return before as Answer;
  return (Array.isArray(answer) ? parts.map(([, part]) => part) : Object.fromEntries(parts)) as Answer;
}
