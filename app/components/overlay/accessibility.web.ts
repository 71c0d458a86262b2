import { useEffect, useRef, useState } from 'react';
import { handleBackKey } from './layers';

/** Makes a view unreachable for screen readers and the keyboard if an overlay covers it. */
export const hideFromScreenReader = (isBelow: boolean) => ({ inert: isBelow });

const focusElement = (element: Element | null) =>
  element instanceof HTMLElement && element.focus({ preventScroll: true });

/** Returns the first text that isn't on a button, which is usually the title. */
const getDialogName = (dialog: Element) =>
  Array.from(dialog.querySelectorAll('[dir]')).find(
    (text) => text.textContent && !text.closest('[role="button"]'),
  )?.textContent ?? '';

const onKeyDown = ({ key, isComposing }: KeyboardEvent) => {
  if (key === 'Escape' && !isComposing) handleBackKey();
};

/**
 * Makes a view a dialog: it gets the focus when it opens, and returns the focus when it closes. The Escape key works
 * like Android's back button.
 */
export function useModalAccessibility(isOpen: boolean) {
  const box = useRef<HTMLElement>(null);
  // Remember the focused button now, because rendering the dialog takes the focus away from it.
  const [opener] = useState(() => document.activeElement);
  useEffect(() => {
    if (!isOpen) return undefined;
    const dialog = box.current;
    dialog?.setAttribute('aria-label', getDialogName(dialog));
    if (!dialog?.contains(document.activeElement)) focusElement(dialog);
    document.addEventListener('keydown', onKeyDown);
    return () => {
      document.removeEventListener('keydown', onKeyDown);
      // This does nothing if another dialog is still open and covers the button.
      focusElement(opener);
    };
  }, [isOpen, opener]);
  return { ...hideFromScreenReader(!isOpen), ref: box, role: 'dialog', 'aria-modal': true, tabIndex: -1 };
}
