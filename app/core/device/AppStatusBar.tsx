import { StatusBar } from 'react-native';

export interface AppStatusBarProps {
  /** Its signs are light for as long as this is drawn. */
  isOnBlack?: boolean;
}

/** The newest that is drawn holds. */
export const AppStatusBar = ({ isOnBlack = false }: AppStatusBarProps) => (
  <StatusBar
    translucent
    backgroundColor={isOnBlack ? '#00000055' : '#ffffff55'}
    barStyle={isOnBlack ? 'light-content' : 'dark-content'}
  />
);
