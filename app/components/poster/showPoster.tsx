import { Popup } from 'app/components/kit/Popup';
import type { PosterSubject } from './loadPoster';
import { PosterModal } from './PosterModal';

/** Opens a poster over the whole window. */
export function showPoster(subject: PosterSubject) {
  const close = Popup.show(<PosterModal {...subject} onClose={() => close()} />);
}
