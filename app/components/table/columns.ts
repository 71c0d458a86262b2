import { space } from 'app/components/style/theme';
import type { ReactNode } from 'react';
import type { TextStyle, ViewStyle } from 'react-native';

interface ColumnLayout {
  /** The heading. It must be unique within the table. */
  name: string;
  /**
   * `'auto'` is as wide as the heading. A number is a width in pixels, which shrinks on small phones. A percentage is a
   * share of the row. By default the column gets an equal share of the remaining width.
   */
  width?: 'auto' | number | `${number}%`;
  align?: TextStyle['textAlign'];
}

/** How to show a value: `format` returns a text, `render` an element. */
interface Cell<Value, Row> {
  format?: (value: Value, index: number) => string;
  render?: (value: Value, index: number, row: Row) => ReactNode;
}

type FieldCell<Row> = {
  [Key in keyof Row & string]-?: { key: Key } & Cell<Row[Key], Row>;
}[keyof Row & string];

/**
 * A column of a table. With a `key`, it shows that field of the row; otherwise `format` or `render` gets the whole row.
 */
export type Column<Row> = ColumnLayout & (FieldCell<Row> | ({ key?: undefined } & Cell<Row, Row>));

const CHARACTER = 14;
const LETTER = 9;

/**
 * Estimates the width of a heading from its characters, because rows have to align with it before anything is measured.
 */
const getHeadingWidth = (heading: string) =>
  [...heading].reduce(
    (width, character) => width + (character > '\u2e80' ? CHARACTER : LETTER),
    2 * CELL_PADDING + 1,
  );

export const CELL_PADDING = space.xs;

/** The minimum width of a column, which has room for an amount of money. */
const MIN_COLUMN_WIDTH = 72;

/** Returns the style of a heading and of the cells below it, so that they align. */
export function getCellStyle({ name, width }: ColumnLayout): ViewStyle {
  if (width === undefined) return { flex: 1, minWidth: MIN_COLUMN_WIDTH };
  if (width === 'auto') return { width: getHeadingWidth(name) };
  return { width, flexShrink: typeof width === 'number' ? 1 : 0 };
}
