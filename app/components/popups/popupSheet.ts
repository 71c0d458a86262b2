import { topModal } from 'app/components/sheet/topModal';

/** The bottom sheet, also while screens slide over each other. */
export const popupSheet = { show: topModal.showWithContent, hide: () => topModal.hide() };
