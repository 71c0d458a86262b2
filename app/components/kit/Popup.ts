import { type CloseSheet, type SheetOptions, topModal } from 'app/components/sheet/topModal';
import { PopupInfo } from 'app/core/valueHolders';
import type { ReactNode } from 'react';

/** Shows content in the app's one bottom sheet. While screens slide over each other nothing opens. */
export const Popup = {
  /** Answers what closes this very sheet. */
  show: (content: ReactNode, options?: SheetOptions): CloseSheet =>
    PopupInfo.get() ? () => {} : topModal.showWithContent(content, options),
  hide: topModal.hide,
};
