import { addNetworkStateListener } from 'expo-network';
import { AppState, type AppStateStatus } from 'react-native';

/** Returns the arguments with which listeners were added, except for those that were removed again. */
function getActiveListeners<Args extends unknown[]>(add: (...args: Args) => { remove: () => void }): Args[] {
  const { calls, results } = jest.mocked(add).mock;
  return calls.filter((_, index) => jest.mocked(results[index].value.remove).mock.calls.length === 0);
}

/** Simulates events of the phone in a test. */
export const simulateDevice = {
  /** Use `background` when the user leaves the app, and `active` when they return. */
  setAppState(state: AppStateStatus) {
    for (const [event, listener] of getActiveListeners(AppState.addEventListener))
      if (event === 'change') listener(state);
  },
  setOnline(isConnected: boolean) {
    for (const [listener] of getActiveListeners(addNetworkStateListener)) listener({ isConnected });
  },
};
