declare global {
  interface Window {
    /** Set by scripts that take screenshots with larger fonts. */
    fontScale?: number;
  }
}

/** Browsers zoom the whole page instead, so this is 1 except in screenshots. */
export const useFontScale = () => window.fontScale ?? 1;
