import type { AppStatusBarProps } from './AppStatusBar';

/** Browsers have no status bar that the app could style. */
export const AppStatusBar = (_: AppStatusBarProps) => null;
