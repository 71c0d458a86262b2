/** A browser has no id of its own. */
export const getUniqueId = async (): Promise<string> => '';
