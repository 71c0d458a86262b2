const MAX_TEXT_BEFORE_MATCH = 8;

/**
 * Splits a title at the first occurrence of the search text, so that it can be highlighted. Long text before it is
 * truncated, to keep the match visible.
 */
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
