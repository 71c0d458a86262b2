import { AppState } from 'react-native';

/** Calls `callback` whenever the user returns to the app. Returns an unsubscribe function. */
export function onActive(callback: () => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => state === 'active' && callback());
  return () => subscription.remove();
}
