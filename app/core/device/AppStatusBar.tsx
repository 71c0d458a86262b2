import { StatusBar } from 'react-native';

export const AppStatusBar = () => (
  <StatusBar translucent backgroundColor="#ffffff55" barStyle="dark-content" />
);
