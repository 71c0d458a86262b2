import { BackHandler } from 'react-native';

/** Calls `callback` when the back key is pressed, instead of closing the app. Returns an unsubscribe function. */
export function onBackKey(callback: () => void): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    callback();
    return true;
  });
  return () => subscription.remove();
}

export const exitApp = () => BackHandler.exitApp();
