/** Icon sizes in pixels. */
export const iconSizes = { xxs: 15, xs: 18, sm: 21, md: 22, lg: 36 } as const;

export type IconSize = keyof typeof iconSizes;
