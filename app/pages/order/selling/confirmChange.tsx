import { AlertContent } from 'app/components/dialog/alert';
import { showDialog } from 'app/components/dialog/dialogStack';
import { Toast } from 'app/components/kit/Toast';
import type { ReactNode } from 'react';

interface Change {
  title?: string;
  /** The question, or a form. */
  content: ReactNode;
  /** Until it has ended the dialog takes no tap; when it fails the dialog stays. */
  act: () => Promise<unknown>;
  /** What is said afterwards. */
  done: string;
  /** Shows what the server made of it. */
  show: () => unknown;
}

/** Asks before something changes for the buyer, does it once and says so. */
export const confirmChange = ({ title = '', content, act, done, show }: Change) =>
  showDialog({
    closeOnBackKey: true,
    disableCloseOnMaskClicked: true,
    renderContent: () => <AlertContent title={title}>{content}</AlertContent>,
    actions: [
      { name: '取消' },
      {
        name: '确定',
        primary: true,
        handler: act,
        afterClose() {
          Toast.success(done, 1);
          return show();
        },
      },
    ],
  });
