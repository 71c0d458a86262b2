import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';

/** Calls back each time the device gets a network again. Answers a function that stops it. */
export function onNetworkBack(callback: () => void): () => void {
  let wasConnected: boolean | undefined;
  // A phone also tells of a network that was there all the time, as often as its signal changes.
  getNetworkStateAsync().then(
    ({ isConnected }) => {
      wasConnected ??= isConnected;
    },
    () => {},
  );
  const subscription = addNetworkStateListener(({ isConnected = false }) => {
    if (isConnected && wasConnected === false) callback();
    wasConnected = isConnected;
  });
  return () => subscription.remove();
}
