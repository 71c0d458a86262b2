import { Popup } from 'app/components/sheet/Popup';
import { loadFile } from 'app/core/device/loadFile';
import type { PosterSubject } from './loadPoster';

/** Shows a poster over the whole screen. */
export async function showPoster(subject: PosterSubject) {
  const { PosterModal } = await loadFile(() => import('./PosterModal'));
  const close = Popup.show(<PosterModal {...subject} onClose={() => close()} />);
}
