import type { ReactNode } from 'react';
import { type CloseSheet, type SheetOptions, topModal } from './topModal';

interface QueuedSheet extends SheetOptions {
  /** Renders the content. `hide` closes this sheet, even if another one covers it by then. */
  renderContent: (sheet: { isHidden: () => boolean; hide: CloseSheet }) => ReactNode;
}

/**
 * Shows a sheet on top of the current one, which comes back afterwards. Returns a function that closes the new sheet.
 */
export function showModalQueue({ renderContent, ...options }: QueuedSheet): CloseSheet {
  let close: CloseSheet | undefined;
  const content = renderContent({ isHidden: topModal.isHidden, hide: () => close?.() });
  close = topModal.showQueue(content, options);
  return close;
}
