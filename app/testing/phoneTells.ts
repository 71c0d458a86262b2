import { addNetworkStateListener } from 'expo-network';
import { AppState, type AppStateStatus } from 'react-native';

/** What those gave who still listen. */
function listening<Given extends unknown[]>(add: (...given: Given) => { remove: () => void }): Given[] {
  const { calls, results } = jest.mocked(add).mock;
  return calls.filter((_, place) => jest.mocked(results[place].value.remove).mock.calls.length === 0);
}

/** What a phone tells the app in a test. */
export const phoneTells = {
  /** `background` when somebody leaves the app, and `active` when they are back. */
  appState(state: AppStateStatus) {
    for (const [event, hear] of listening(AppState.addEventListener)) if (event === 'change') hear(state);
  },
  network(isConnected: boolean) {
    for (const [hear] of listening(addNetworkStateListener)) hear({ isConnected });
  },
};
