/** The device's own font. */
export const fontFamily: string | undefined = undefined;
