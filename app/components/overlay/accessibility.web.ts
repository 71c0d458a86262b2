import { useEffect, useRef, useState } from 'react';
import { handleBackKey } from './layers';

/** For what lies under an open sheet or dialog: neither screen readers nor keys get there. */
export const hideFromScreenReader = (isBelow: boolean) => ({ inert: isBelow });

const focusElement = (element: Element | null) =>
  element instanceof HTMLElement && element.focus({ preventScroll: true });

/** The first of its texts that isn't a button's: mostly its title. */
const getDialogName = (dialog: Element) =>
  Array.from(dialog.querySelectorAll('[dir]')).find(
    (text) => text.textContent && !text.closest('[role="button"]'),
  )?.textContent ?? '';

const onKeyDown = ({ key, isComposing }: KeyboardEvent) => {
  if (key === 'Escape' && !isComposing) handleBackKey();
};

/** Makes a view a dialog: it has the focus while it is open, and gives it back. Escape is its back key. */
export function useModalAccessibility(isOpen: boolean) {
  const box = useRef<HTMLElement>(null);
  // Drawing the dialog takes the focus from the button that opened it.
  const [opener] = useState(() => document.activeElement);
  useEffect(() => {
    if (!isOpen) return undefined;
    const dialog = box.current;
    dialog?.setAttribute('aria-label', getDialogName(dialog));
    if (!dialog?.contains(document.activeElement)) focusElement(dialog);
    document.addEventListener('keydown', onKeyDown);
    return () => {
      document.removeEventListener('keydown', onKeyDown);
      // Under another dialog this is out of reach, and nothing happens.
      focusElement(opener);
    };
  }, [isOpen, opener]);
  return { ...hideFromScreenReader(!isOpen), ref: box, role: 'dialog', 'aria-modal': true, tabIndex: -1 };
}
