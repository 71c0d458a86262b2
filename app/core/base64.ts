import { fromByteArray } from 'base64-js';

export const Base64 = {
  /** The UTF-8 bytes of a text as standard Base64. The phone's engine has no `btoa` for certain. */
  encode: (text: string): string => fromByteArray(new TextEncoder().encode(text)),
};
