import { withTimeout } from 'app/core/withTimeout';
import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';

/** The phone may be too busy to say; it counts as connected then. */
const TIMEOUT_MS = 1000;

export const isConnected = () =>
  withTimeout(TIMEOUT_MS, getNetworkStateAsync).then(
    (state) => state.isConnected !== false,
    () => true,
  );

/** Calls the handler whenever the device has lost its connection. */
export function onConnectionLost(handler: () => void): () => void {
  const subscription = addNetworkStateListener((state) => {
    if (state.isConnected === false) handler();
  });
  return () => subscription.remove();
}
