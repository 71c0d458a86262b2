/** Undefined uses the phone's system font. */
export const fontFamily: string | undefined = undefined;
