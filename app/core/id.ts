/** The server sends IDs as numbers; links contain them as strings. */
export type Id = number | string;

export const sameId = (one: Id | null | undefined, other: Id | null | undefined): boolean =>
  one != null && other != null && String(one) === String(other);

/** Returns the loaded record if it has the requested ID, otherwise undefined. */
export const getRecordIfId = <Row>(
  record: Row,
  id: Id | null | undefined,
  idOf: (record: Row) => Id | null | undefined,
) => (sameId(idOf(record), id) ? record : undefined);
