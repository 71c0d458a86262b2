import { addNetworkStateListener } from 'expo-network';
import { AppState, type AppStateStatus } from 'react-native';

/** What those gave who still listen. */
function getActiveListeners<Given extends unknown[]>(
  add: (...given: Given) => { remove: () => void },
): Given[] {
  const { calls, results } = jest.mocked(add).mock;
  return calls.filter((_, index) => jest.mocked(results[index].value.remove).mock.calls.length === 0);
}

/** What a phone tells the app in a test. */
export const simulateDevice = {
  /** `background` when somebody leaves the app, and `active` when they are back. */
  setAppState(state: AppStateStatus) {
    for (const [event, listener] of getActiveListeners(AppState.addEventListener))
      if (event === 'change') listener(state);
  },
  setOnline(isConnected: boolean) {
    for (const [listener] of getActiveListeners(addNetworkStateListener)) listener({ isConnected });
  },
};
