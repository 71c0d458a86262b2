import { isWeb } from 'app/core/edition';
import { useSyncExternalStore } from 'react';
import { AppState, type EmitterSubscription, Keyboard, TextInput } from 'react-native';

export const keyboardDismiss = () => Keyboard.dismiss();
/** In a page any button takes the keyboard away; a phone's browser may leave it over what the button opens. */
export const webKeyboardDismiss = () => isWeb && keyboardDismiss();

/** A browser can't say; there any tap leaves the field. */
const focusedField = () => TextInput.State.currentlyFocusedInput?.();

/** Whether a field has the focus: what stands in it may not count yet. */
export const isTyping = () => !!focusedField();

/** Somebody may choose another keyboard. */
const CHOICE_MS = 500;
/** A phone may bring another keyboard for the next field, as for a password, and take its time. */
const CHANGE_MS = 1500;

/** Android's fields keep the focus when the back key hides the keyboard. Here they are left then, as people see it. */
export function leaveFieldsWithKeyboard() {
  let cameFor = focusedField();
  const listeners = [
    Keyboard.addListener('keyboardDidShow', () => {
      cameFor = focusedField();
    }),
    Keyboard.addListener('keyboardDidHide', () => {
      const field = focusedField();
      // Who comes back from another app goes on typing.
      if (!field || AppState.currentState === 'background') return;
      const leave = () => field === focusedField() && !Keyboard.isVisible() && keyboardDismiss();
      setTimeout(leave, field === cameFor ? CHOICE_MS : CHANGE_MS);
    }),
  ];
  return () => removeAll(listeners);
}

function removeAll(listeners: EmitterSubscription[]) {
  for (const listener of listeners) listener.remove();
}

function onKeyboard(tell: () => void) {
  const listeners = [
    Keyboard.addListener('keyboardDidShow', tell),
    Keyboard.addListener('keyboardDidHide', tell),
  ];
  return () => removeAll(listeners);
}

/** How far down the window is free while the keyboard covers the rest; a browser's page ends there by itself. */
export const useKeyboardTop = () => useSyncExternalStore(onKeyboard, () => Keyboard.metrics?.()?.screenY);
