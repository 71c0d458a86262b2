/** A browser names itself. */
export const deviceHeaders = (_isWrite: boolean): Record<string, string> => ({});
