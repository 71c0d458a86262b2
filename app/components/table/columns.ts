import { space } from 'app/components/style/theme';
import type { ReactNode } from 'react';
import type { TextStyle, ViewStyle } from 'react-native';

interface ColumnLayout {
  /** The heading; tells columns apart. */
  name: string;
  /**
   * As wide as the heading, a length that gives way on small phones, or a share of the row; when absent, an equal share of
   * what is left.
   */
  width?: 'auto' | number | `${number}%`;
  align?: TextStyle['textAlign'];
}

/** What a column makes of a value: a text to show, or an element. */
interface Cell<Value, Row> {
  format?: (value: Value, index: number) => string;
  render?: (value: Value, index: number, row: Row) => ReactNode;
}

type FieldCell<Row> = {
  [Key in keyof Row & string]-?: { key: Key } & Cell<Row[Key], Row>;
}[keyof Row & string];

/** A column of a table: it shows the field named by its `key`, or what it makes of the whole row. */
export type Column<Row> = ColumnLayout & (FieldCell<Row> | ({ key?: undefined } & Cell<Row, Row>));

const CHARACTER = 14;
const LETTER = 9;

/** Known without measuring, so that rows stand in line with their heading wherever that is drawn. */
const getHeadingWidth = (heading: string) =>
  [...heading].reduce((width, sign) => width + (sign > '\u2e80' ? CHARACTER : LETTER), 2 * CELL_PADDING + 1);

export const CELL_PADDING = space.xs;

/** Holds an amount. */
const MIN_COLUMN_WIDTH = 72;

/** The box of a heading and of the cells under it. */
export function getCellStyle({ name, width }: ColumnLayout): ViewStyle {
  if (width === undefined) return { flex: 1, minWidth: MIN_COLUMN_WIDTH };
  if (width === 'auto') return { width: getHeadingWidth(name) };
  return { width, flexShrink: typeof width === 'number' ? 1 : 0 };
}
