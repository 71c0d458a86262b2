import { Networking } from 'react-native';

declare module 'react-native' {
  const Networking: { clearCookies: (onCleared: (anyCleared: boolean) => void) => void };
}

/** Empties the jar that requests and web views share. */
export const clearCookies = () => new Promise<void>((resolve) => Networking.clearCookies(() => resolve()));
