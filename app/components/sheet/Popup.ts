import { topModal } from 'app/components/sheet/topModal';

/** Shows content in the app's one bottom sheet. */
export const Popup = {
  /** Answers what closes this very sheet. */
  show: topModal.showWithContent,
  hide: topModal.hide,
};
