/** Without a sans-serif behind it a browser draws Chinese with serifs. */
export const fontFamily: string | undefined = 'PingFangSC-Regular, sans-serif';
