import { isWeb } from 'app/core/edition';
import { useEffect, useState } from 'react';
import { DeviceEventEmitter, Keyboard } from 'react-native';

export const keyboardDismiss = () => Keyboard.dismiss();
/** In a page any button takes the keyboard away; a phone's browser may leave it over what the button opens. */
export const webKeyboardDismiss = () => isWeb && keyboardDismiss();
export const isKeyboardShown = () => Keyboard.isVisible();

/** True while the keyboard covers a part of the screen. */
export function useKeyboardShown(): boolean {
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardDidShow', () => setShown(true)),
      Keyboard.addListener('keyboardDidHide', () => setShown(false)),
    ];
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, []);
  return isShown;
}

/** Android tells of a keyboard as it comes, and not again: what opens while one is up wouldn't keep clear of it. */
export function useKeyboardThatIsUp() {
  useEffect(() => {
    // A browser has none.
    const endCoordinates = Keyboard.metrics?.();
    if (endCoordinates)
      DeviceEventEmitter.emit('keyboardDidShow', { duration: 0, easing: 'keyboard', endCoordinates });
  }, []);
}
