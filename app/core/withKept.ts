const isPlain = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' &&
  value !== null &&
  (Array.isArray(value) || Object.getPrototypeOf(value) === Object.prototype);

/**
 * An answer with each part that says what it said before taken from there: whoever draws that part needn't again. A
 * phone goes through whole carts here, so it makes no lists of their fields.
 */
export function withKept<Answer>(before: unknown, answer: Answer): Answer {
  if (before === answer || !isPlain(before) || !isPlain(answer)) return answer;
  if (Array.isArray(before) !== Array.isArray(answer)) return answer;
  return (
    Array.isArray(answer) ? listWithKept(before as never, answer) : fieldsWithKept(before, answer)
  ) as Answer;
}

function listWithKept(before: unknown[], answer: unknown[]): unknown[] {
  const parts = answer.map((part, place) => withKept(before[place], part));
  const isSame = parts.length === before.length && parts.every((part, place) => part === before[place]);
  return isSame ? before : parts;
}

function fieldsWithKept(before: Record<string, unknown>, answer: Record<string, unknown>) {
  const kept: Record<string, unknown> = {};
  let isSame = true;
  for (const name in answer) {
    kept[name] = withKept(before[name], answer[name]);
    if (kept[name] !== before[name] || !(name in before)) isSame = false;
  }
  for (const name in before) if (!(name in answer)) isSame = false;
  return isSame ? before : kept;
}
