import { fromByteArray } from 'base64-js';

export const Base64 = {
  /** Encodes the UTF-8 bytes of a string. `btoa` may be missing in the phone's JavaScript engine. */
  encode: (text: string): string => fromByteArray(new TextEncoder().encode(text)),
};
