import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';

export const isConnected = async () => (await getNetworkStateAsync()).isConnected !== false;

/** Calls the handler whenever the device has lost its connection. */
export function onConnectionLost(handler: () => void): () => void {
  const subscription = addNetworkStateListener((state) => {
    if (state.isConnected === false) handler();
  });
  return () => subscription.remove();
}
