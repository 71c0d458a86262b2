/** A browser has no id of its own: it gets a random one. */
export const getUniqueId = async (): Promise<string> => crypto.randomUUID();
