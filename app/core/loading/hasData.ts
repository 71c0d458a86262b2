/** Whether there is something to show. `[]`, `{}` and an empty string count as no data. */
export const hasData = (data: unknown): boolean =>
  typeof data === 'object' && data !== null
    ? Object.keys(data).length > 0
    : data !== undefined && data !== '';
