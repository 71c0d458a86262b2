import { createContext, type ReactNode, useContext, useMemo, useState } from 'react';
import type { TextStyle, ViewStyle } from 'react-native';

interface ColumnLook {
  /** The heading; tells columns apart. */
  name: string;
  /** As wide as the heading, a length or a share of the row; when absent, an equal share of what is left. */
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
export type Column<Row> = ColumnLook & (FieldCell<Row> | ({ key?: undefined } & Cell<Row, Row>));

interface Widths {
  of: Readonly<Record<string, number>>;
  measure: (name: string, width: number) => void;
}

const WidthsContext = createContext<Widths>({ of: {}, measure: () => {} });

/** Rows under a header take the widths of its columns; both stand in here. */
export function ColumnWidths({ children }: { children: ReactNode }) {
  const [of, setWidths] = useState<Widths['of']>({});
  const widths = useMemo(
    () => ({
      of,
      measure: (name: string, width: number) =>
        setWidths((known) => (known[name] === width ? known : { ...known, [name]: width })),
    }),
    [of],
  );
  return <WidthsContext.Provider value={widths}>{children}</WidthsContext.Provider>;
}

export const useColumnWidths = () => useContext(WidthsContext);

/** The box of a heading, and of the cells under it once the heading is measured. */
export function cellStyle({ width }: ColumnLook, measured?: number): ViewStyle {
  if (width === 'auto') return measured === undefined ? {} : { width: measured };
  return width === undefined ? { flex: 1 } : { width };
}
