type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

/** An answer with each part that says what it said before taken from there: whoever draws that part needn't again. */
export function withStructuralSharing<Answer>(before: unknown, answer: Answer): Answer {
  if (before === answer) return answer;
  if (Array.isArray(before) && Array.isArray(answer)) return listWithKept(before, answer) as Answer;
  if (isRecord(before) && isRecord(answer)) return fieldsWithKept(before, answer) as Answer;
  return answer;
}

function listWithKept(before: unknown[], answer: unknown[]): unknown[] {
  const parts = answer.map((part, place) => withStructuralSharing(before[place], part));
  const isSame = parts.length === before.length && parts.every((part, place) => part === before[place]);
  return isSame ? before : parts;
}

/** Without lists of the fields, a phone needs half the time for a long cart. */
function fieldsWithKept(before: Fields, answer: Fields): Fields {
  const kept: Fields = {};
  let isSame = true;
  for (const name in answer) {
    kept[name] = withStructuralSharing(before[name], answer[name]);
    if (kept[name] !== before[name] || !(name in before)) isSame = false;
  }
  for (const name in before) if (!(name in answer)) isSame = false;
  return isSame ? before : kept;
}
