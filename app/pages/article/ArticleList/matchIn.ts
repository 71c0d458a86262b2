const KEPT_BEFORE = 8;

/** A title around the first place where the typed text stands in it; the whole title without one. */
export function matchIn(title: string, typed: string) {
  const place = typed ? title.indexOf(typed) : -1;
  if (place < 0) return { before: title, match: '', after: '' };
  const before = title.slice(0, place);
  return {
    before: before.length > KEPT_BEFORE ? `...${before.slice(-KEPT_BEFORE)}` : before,
    match: typed,
    after: title.slice(place + typed.length),
  };
}
