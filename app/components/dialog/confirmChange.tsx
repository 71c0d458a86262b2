import { Toast } from 'app/components/kit/Toast';
import { RequestError } from 'app/core/http/httpClient';
import { handleUnknownOutcome } from 'app/core/http/unknownOutcome';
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
  /** Reloads what is on screen. Called with false when the outcome is unknown, or on cancel after a refusal. */
  show: (isDone: boolean) => unknown;
}

const MAYBE_DONE = '网络中断，操作可能已经成功，请以页面显示为准';

/** Asks before something is changed, does it once and says so. */
export function confirmChange({ title = '', content, act, removal, done, show }: Change) {
  let outcome: boolean | 'unknown';
  let isRefused = false;
  const change = async () => {
    try {
      outcome = await handleUnknownOutcome(
        async () => (await act()) !== false,
        () => 'unknown',
      );
    } catch (failure) {
      isRefused = failure instanceof RequestError && failure.isRefusal;
      throw failure;
    }
  };
  const tell = () => {
    if (outcome === true && done) Toast.success(done, 1);
    if (outcome === 'unknown') Toast.info(MAYBE_DONE);
    return show(outcome === true);
  };
  showDialog({
    closeOnBackKey: true,
    disableCloseOnMaskClicked: true,
    // A refusal often means that the record was changed on another device.
    onCancel: () => isRefused && show(false),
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
