/** Splits a list into pairs, which are the rows of a grid with two columns. */
export const toPairs = <Row>(rows: readonly Row[]): Row[][] =>
  Array.from({ length: Math.ceil(rows.length / 2) }, (_, at) => rows.slice(2 * at, 2 * at + 2));
