import { topModal } from 'app/components/sheet/topModal';

/**
 * Shows content in a bottom sheet, instead of any other open sheet. Use `showModalQueue` if that one should come back
 * afterwards.
 */
export const Popup = {
  /** Returns a function that closes this sheet, and no other one. */
  show: topModal.showWithContent,
  hide: topModal.hide,
};
