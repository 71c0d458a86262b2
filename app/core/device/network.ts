import { withTimeout } from 'app/core/withTimeout';
import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';

/** How long to wait for the network state before assuming that the phone is connected. Busy phones may respond late. */
const TIMEOUT_MS = 1000;

export const isConnected = () =>
  withTimeout(TIMEOUT_MS, getNetworkStateAsync).then(
    (state) => state.isConnected !== false,
    () => true,
  );

/** Calls `callback` whenever the device loses its connection. Returns an unsubscribe function. */
export function onConnectionLost(callback: () => void): () => void {
  const subscription = addNetworkStateListener((state) => {
    if (state.isConnected === false) callback();
  });
  return () => subscription.remove();
}
