import { AppState } from 'react-native';

/** Calls `callback` whenever the user leaves the app. Returns an unsubscribe function. */
export function onBackground(callback: () => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => state === 'background' && callback());
  return () => subscription.remove();
}
