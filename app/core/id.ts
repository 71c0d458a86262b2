/** An id arrives as a number from the server and as text from a link. */
export type Id = number | string;

export const sameId = (one: Id | null | undefined, other: Id | null | undefined): boolean =>
  one != null && other != null && String(one) === String(other);

/** The loaded record, when it is the one that was asked for. */
export const recordFor = <Row>(
  record: Row,
  id: Id | null | undefined,
  idOf: (record: Row) => Id | null | undefined,
) => (sameId(idOf(record), id) ? record : undefined);
