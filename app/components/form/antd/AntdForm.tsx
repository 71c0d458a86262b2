import { Children, createContext, type ReactNode } from 'react';

/** Whether the row around ends its form: then it needs no line below. */
export const IsLastRowContext = createContext(false);

/** The rows of a form below each other. */
export function AntdForm({ children }: { children: ReactNode }) {
  const rows = Children.toArray(children);
  return rows.map((row, position) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: React has given the rows their keys
    <IsLastRowContext.Provider key={position} value={position === rows.length - 1}>
      {row}
    </IsLastRowContext.Provider>
  ));
}
