import { popupSheet } from 'app/components/sheet/popupSheet';
import type { PosterSubject } from './loadPoster';
import { PosterModal } from './PosterModal';

/** Opens a poster over the whole window. */
export function showPoster(subject: PosterSubject) {
  const close = popupSheet.show(<PosterModal {...subject} onClose={() => close()} />);
}
