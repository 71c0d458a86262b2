import { StatusBar } from 'react-native';

export interface AppStatusBarProps {
  /** Shows light icons, for screens with a dark background. Default: dark icons. */
  isOnBlack?: boolean;
}

/** Styles the status bar. If several are mounted, the last one wins. */
export const AppStatusBar = ({ isOnBlack = false }: AppStatusBarProps) => (
  <StatusBar
    translucent
    backgroundColor={isOnBlack ? '#00000055' : '#ffffff55'}
    barStyle={isOnBlack ? 'light-content' : 'dark-content'}
  />
);
