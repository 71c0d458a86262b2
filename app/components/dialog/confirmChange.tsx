import { Toast } from 'app/components/kit/Toast';
import { isLost } from 'app/core/http/unlessLost';
import type { ReactNode } from 'react';
import { AlertContent } from './alert';
import { showDialog } from './dialogStack';

interface Change {
  title?: string;
  /** The question, or a form. */
  content: ReactNode;
  /**
   * The dialog waits for it, and stays when it is refused. False, or no answer at all, leaves it open whether anything has
   * changed.
   */
  act: () => Promise<unknown>;
  /** The button that takes something away: "删除". Otherwise it is a plain yes. */
  removal?: string;
  /** What is said of a success. */
  done?: string;
  /** Shows what the server made of it; nobody may have heard that it is done. */
  show: (isDone: boolean) => unknown;
}

/** Asks before something is changed, does it once and says so. */
export function confirmChange({ title = '', content, act, removal, done, show }: Change) {
  let isDone = false;
  const change = async () => {
    try {
      isDone = (await act()) !== false;
    } catch (failure) {
      if (!isLost(failure)) throw failure;
    }
  };
  const tell = () => {
    if (isDone && done) Toast.success(done, 1);
    return show(isDone);
  };
  showDialog({
    closeOnBackKey: true,
    disableCloseOnMaskClicked: true,
    renderContent: () => <AlertContent title={title}>{content}</AlertContent>,
    actions: [
      { name: '取消' },
      {
        name: removal ?? '确定',
        primary: true,
        warning: removal !== undefined,
        handler: change,
        afterClose: tell,
      },
    ],
  });
}
