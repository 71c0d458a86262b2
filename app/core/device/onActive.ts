import { AppState } from 'react-native';

/** Calls back whenever somebody comes back to the app. Answers a function that stops it. */
export function onActive(callback: () => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => state === 'active' && callback());
  return () => subscription.remove();
}
