import { Children, createContext, type ReactNode } from 'react';

/** Whether the enclosing row is the last one of its form, which has no line below it. */
export const IsLastRowContext = createContext(false);

/** Shows `AntdFormItem`s below each other, with lines between them. */
export function AntdForm({ children }: { children: ReactNode }) {
  const rows = Children.toArray(children);
  return rows.map((row, position) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: React has given the rows their keys
    <IsLastRowContext.Provider key={position} value={position === rows.length - 1}>
      {row}
    </IsLastRowContext.Provider>
  ));
}
