export const MESSAGE_PREFIX = 'BRANTOKE_WEB_VIEW_DATA/';

/** What a page tells the app. */
export interface PageMessage {
  name: string;
  data: unknown;
}

/** The message in a text that a page has posted; whatever else pages post is not for us. */
export function readPageMessage(text: unknown): PageMessage | undefined {
  if (typeof text !== 'string' || !text.includes(MESSAGE_PREFIX)) return undefined;
  try {
    const { type, data } = JSON.parse(text);
    return String(type).startsWith(MESSAGE_PREFIX)
      ? { name: type.slice(MESSAGE_PREFIX.length), data }
      : undefined;
  } catch {
    return undefined;
  }
}
