export const Base64 = {
  /** The UTF-8 bytes of a text as standard Base64. */
  encode: (text: string): string => btoa(String.fromCharCode(...new TextEncoder().encode(text))),
};
