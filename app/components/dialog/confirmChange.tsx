import { Toast } from 'app/components/overlay/Toast';
import { RequestError } from 'app/core/http/httpClient';
import { handleUnknownOutcome } from 'app/core/http/unknownOutcome';
import type { ReactNode } from 'react';
import { AlertContent } from './alertDialog';
import { showDialog } from './dialogStack';

interface ConfirmOptions {
  title?: string;
  /** The question, or a form. */
  content: ReactNode;
  /**
   * The dialog waits for it, and stays when it is refused. False, or no answer at all, leaves it open whether anything has
   * changed.
   */
  submit: () => Promise<unknown>;
  /** The button that takes something away: "删除". Otherwise it is a plain yes. */
  destructiveLabel?: string;
  /** What is said of a success. */
  successMessage?: string;
  /** Reloads what is on screen. Called with false when the outcome is unknown, or on cancel after a refusal. */
  reload: (isDone: boolean) => unknown;
}

const UNKNOWN_OUTCOME_MESSAGE = '网络中断，操作可能已经成功，请以页面显示为准';

/** Asks before something is changed, does it once and says so. */
export function confirmChange({
  title = '',
  content,
  submit,
  destructiveLabel,
  successMessage: done,
  reload,
}: ConfirmOptions) {
  let outcome: boolean | 'unknown';
  let isRejected = false;
  const change = async () => {
    try {
      outcome = await handleUnknownOutcome(
        async () => (await submit()) !== false,
        () => 'unknown',
      );
    } catch (error) {
      isRejected = error instanceof RequestError && error.isRejection;
      throw error;
    }
  };
  const showOutcome = () => {
    if (outcome === true && done) Toast.success(done, 1);
    if (outcome === 'unknown') Toast.info(UNKNOWN_OUTCOME_MESSAGE);
    return reload(outcome === true);
  };
  showDialog({
    closeOnBackKey: true,
    disableCloseOnMaskClicked: true,
    // A refusal often means that the record was changed on another device.
    onCancel: () => isRejected && reload(false),
    renderContent: () => <AlertContent title={title}>{content}</AlertContent>,
    actions: [
      { name: '取消' },
      {
        name: destructiveLabel ?? '确定',
        primary: true,
        warning: destructiveLabel !== undefined,
        handler: change,
        afterClose: showOutcome,
      },
    ],
  });
}
