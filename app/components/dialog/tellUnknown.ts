import type { DialogOptions } from './dialogStack';
import { showCommonDialog } from './showCommonDialog';

interface Unknown extends Pick<DialogOptions, 'onDismiss'> {
  text: string;
  /** What may have happened, and where to see it. */
  errorText: string;
  confirmText: string;
  /** Leads there. */
  onConfirm: () => unknown;
}

/** No answer came: whoever is told to try again would do it twice. */
export const tellUnknown = (unknown: Unknown) =>
  showCommonDialog({ hideIcon: true, cancelable: true, cancelText: '知道了', ...unknown });
