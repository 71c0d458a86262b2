import type { ViewProps } from 'react-native';

/** For what lies under an open sheet or dialog: a screen reader passes over it. */
export const hideFromScreenReader = (isBelow: boolean): ViewProps => ({ 'aria-hidden': isBelow });

/** Makes a view the one thing that a screen reader reads while it is open. */
export const useModalAccessibility = (isOpen: boolean): ViewProps => ({
  ...hideFromScreenReader(!isOpen),
  accessibilityViewIsModal: isOpen,
});
