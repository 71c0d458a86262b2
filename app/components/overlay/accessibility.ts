import type { ViewProps } from 'react-native';

/** Hides a view from screen readers if an overlay covers it. */
export const hideFromScreenReader = (isBelow: boolean): ViewProps => ({ 'aria-hidden': isBelow });

/** Makes a view the only one that screen readers read while it is open. */
export const useModalAccessibility = (isOpen: boolean): ViewProps => ({
  ...hideFromScreenReader(!isOpen),
  accessibilityViewIsModal: isOpen,
});
