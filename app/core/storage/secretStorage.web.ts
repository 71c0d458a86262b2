/** A browser has no safe place: secrets last as long as the page, and the session cookie does the work. */
const secrets = new Map<string, string>();

export const secretStorage = {
  getItem: async (key: string) => secrets.get(key) ?? null,
  setItem: async (key: string, text: string) => void secrets.set(key, text),
  removeItem: async (key: string) => void secrets.delete(key),
};
