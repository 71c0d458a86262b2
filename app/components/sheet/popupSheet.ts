import { topModal } from './topModal';

/** The bottom sheet, also while screens slide over each other. */
export const popupSheet = {
  show: topModal.showWithContent,
  hide: () => topModal.hide(),
};
