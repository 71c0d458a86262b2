const MAX_TEXT_BEFORE_MATCH = 8;

/** A title around the first place where the typed text stands in it; the whole title without one. */
export function splitAtMatch(title: string, typed: string) {
  const index = typed ? title.indexOf(typed) : -1;
  if (index < 0) return { before: title, match: '', after: '' };
  const before = title.slice(0, index);
  return {
    before: before.length > MAX_TEXT_BEFORE_MATCH ? `...${before.slice(-MAX_TEXT_BEFORE_MATCH)}` : before,
    match: typed,
    after: title.slice(index + typed.length),
  };
}
