/** Browsers have no device id. */
export const getUniqueId = async (): Promise<string> => '';
