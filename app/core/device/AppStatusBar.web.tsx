import type { AppStatusBarProps } from './AppStatusBar';

/** A browser has no status bar of the app's. */
export const AppStatusBar = (_: AppStatusBarProps) => null;
