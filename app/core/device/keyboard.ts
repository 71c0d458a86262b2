import { isWeb } from 'app/core/edition';
import { useSyncExternalStore } from 'react';
import { AppState, type EmitterSubscription, Keyboard, TextInput } from 'react-native';

export const keyboardDismiss = () => Keyboard.dismiss();
/**
 * Hides the keyboard when the user presses a button in the web edition. Otherwise, mobile browsers may leave it open on
 * top of what the button opens.
 */
export const webKeyboardDismiss = () => isWeb && keyboardDismiss();

/** The focused text field. Always undefined in browsers, where tapping elsewhere blurs the field anyway. */
const focusedField = () => TextInput.State.currentlyFocusedInput?.();

/** Whether a text field has the focus. Fields that save their value on blur haven't saved it yet. */
export const isTyping = () => !!focusedField();

/** How long to wait before blurring the field, in case the phone is only switching to another keyboard. */
const KEYBOARD_SWITCH_MS = 500;
/**
 * How long to wait if the focus has just moved to another field. Its keyboard may take longer to open, for example for
 * a password.
 */
const FIELD_SWITCH_MS = 1500;

/**
 * Blurs the focused field when the user hides the keyboard with the back key. Android itself leaves it focused, so
 * `onBlur` isn't called although the user has finished typing.
 */
export function blurFieldWhenKeyboardHides() {
  let fieldWithKeyboard = focusedField();
  const listeners = [
    Keyboard.addListener('keyboardDidShow', () => {
      fieldWithKeyboard = focusedField();
    }),
    Keyboard.addListener('keyboardDidHide', () => {
      const field = focusedField();
      // Keep the focus if the app goes to the background, so that the user can continue typing later.
      if (!field || AppState.currentState === 'background') return;
      const blurIfHidden = () => field === focusedField() && !Keyboard.isVisible() && keyboardDismiss();
      setTimeout(blurIfHidden, field === fieldWithKeyboard ? KEYBOARD_SWITCH_MS : FIELD_SWITCH_MS);
    }),
  ];
  return () => removeAll(listeners);
}

function removeAll(listeners: EmitterSubscription[]) {
  for (const listener of listeners) listener.remove();
}

function onKeyboard(listener: () => void) {
  const listeners = [
    Keyboard.addListener('keyboardDidShow', listener),
    Keyboard.addListener('keyboardDidHide', listener),
  ];
  return () => removeAll(listeners);
}

/** The y coordinate of the keyboard's top edge. Undefined if hidden, and in browsers, which resize the page. */
export const useKeyboardTop = () => useSyncExternalStore(onKeyboard, () => Keyboard.metrics?.()?.screenY);
