/** A browser has no status bar of the app's. */
export const AppStatusBar = () => null;
