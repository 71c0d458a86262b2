import type { ReactNode } from 'react';
import { type CloseSheet, type SheetOptions, topModal } from './topModal';

interface QueuedSheet extends SheetOptions {
  /** The content; it may close its own sheet, whatever lies over it by then. */
  renderContent: (sheet: { isHidden: () => boolean; hide: CloseSheet }) => ReactNode;
}

/** Shows a sheet over the one that is shown; that comes back afterwards. Answers how to close it. */
export function showModalQueue({ renderContent, ...options }: QueuedSheet): CloseSheet {
  let close: CloseSheet | undefined;
  const content = renderContent({ isHidden: topModal.isHidden, hide: () => close?.() });
  close = topModal.showQueue(content, options);
  return close;
}
