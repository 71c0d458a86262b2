let id: string | undefined;

/** A browser has no id of its own: each page gets a random one. */
export async function getUniqueId(): Promise<string> {
  id ??= crypto.randomUUID();
  return id;
}
