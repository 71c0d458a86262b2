/** Empty, because browsers send their own `User-Agent`. */
export const deviceHeaders = (_isWrite: boolean): Record<string, string> => ({});
