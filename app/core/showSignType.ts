/** What the sign above a shared shop shows. */
export const ShowSignType = { HIDE: 0, DEFAULT: 1, SHOW_MY_SIGN: 2 } as const;
