import { BackHandler } from 'react-native';

/** Calls the handler for each press of the back key; the system never closes the app by itself. */
export function onBackKey(handler: () => void): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    handler();
    return true;
  });
  return () => subscription.remove();
}

export const exitApp = () => BackHandler.exitApp();
