import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';

const callbacks = new Set<() => void>();
let subscription: { remove: () => void } | undefined;

/** Starts the one listener that all callbacks share, because every open screen adds a callback. */
function listen() {
  let wasConnected: boolean | undefined;
  // Get the initial state, in case the device is offline now.
  getNetworkStateAsync().then(
    ({ isConnected }) => {
      wasConnected ??= isConnected;
    },
    () => {},
  );
  return addNetworkStateListener(({ isConnected = false }) => {
    // Compare with the previous state, because Android also reports changes of the signal strength.
    const isBack = isConnected && wasConnected === false;
    wasConnected = isConnected;
    if (isBack) for (const callback of [...callbacks]) callback();
  });
}

/** Calls `callback` whenever the device is back online. Returns an unsubscribe function. */
export function onReconnect(callback: () => void): () => void {
  subscription ??= listen();
  callbacks.add(callback);
  return () => {
    callbacks.delete(callback);
    if (callbacks.size > 0) return;
    subscription?.remove();
    subscription = undefined;
  };
}
