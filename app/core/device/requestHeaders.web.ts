/** A browser names itself. */
export const deviceHeaders = (): Record<string, string> => ({});
