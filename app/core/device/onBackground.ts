import { AppState } from 'react-native';

/** Calls back whenever somebody leaves the app. Answers a function that stops it. */
export function onBackground(callback: () => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => state === 'background' && callback());
  return () => subscription.remove();
}
