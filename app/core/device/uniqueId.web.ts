/** Browsers have no device ID. */
export const getUniqueId = async (): Promise<string> => '';
