export const MESSAGE_PREFIX = 'BRANTOKE_WEB_VIEW_DATA/';

/** A message from a web page to the app. */
export interface PageMessage {
  name: string;
  data: unknown;
}

/** Parses a message that a page has posted. Returns undefined if the message isn't for the app. */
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
