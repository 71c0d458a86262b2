import { addNetworkStateListener } from 'expo-network';

/** Calls back each time the device gets a network again. Answers a function that stops it. */
export function onNetworkBack(callback: () => void): () => void {
  let wasConnected = false;
  const subscription = addNetworkStateListener(({ isConnected = false }) => {
    if (isConnected && !wasConnected) callback();
    wasConnected = isConnected;
  });
  return () => subscription.remove();
}
