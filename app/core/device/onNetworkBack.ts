import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';

const callbacks = new Set<() => void>();
let subscription: { remove: () => void } | undefined;

/** One listener serves the whole app, because every open screen waits for the network. */
function listen() {
  let wasConnected: boolean | undefined;
  // Android also reports a network that was there all along, whenever its signal changes.
  getNetworkStateAsync().then(
    ({ isConnected }) => {
      wasConnected ??= isConnected;
    },
    () => {},
  );
  return addNetworkStateListener(({ isConnected = false }) => {
    const isBack = isConnected && wasConnected === false;
    wasConnected = isConnected;
    if (isBack) for (const callback of [...callbacks]) callback();
  });
}

/** Calls back whenever the device is online again. Returns a function that unsubscribes. */
export function onNetworkBack(callback: () => void): () => void {
  subscription ??= listen();
  callbacks.add(callback);
  return () => {
    callbacks.delete(callback);
    if (callbacks.size > 0) return;
    subscription?.remove();
    subscription = undefined;
  };
}
