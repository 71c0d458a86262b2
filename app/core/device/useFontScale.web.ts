declare global {
  interface Window {
    /** Set by who takes pictures of the app with larger texts. */
    fontScale?: number;
  }
}

/** A browser enlarges the whole page by itself. */
export const useFontScale = () => window.fontScale ?? 1;
