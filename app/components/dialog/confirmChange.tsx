import { Toast } from 'app/components/overlay/Toast';
import { RequestError } from 'app/core/http/httpClient';
import { handleUnknownOutcome } from 'app/core/http/unknownOutcome';
import type { ReactNode } from 'react';
import { AlertContent } from './alertDialog';
import { showDialog } from './dialogStack';

interface ConfirmOptions {
  title?: string;
  /** The question to the user, or a form. */
  content: ReactNode;
  /**
   * Makes the change. The dialog stays open while this is running, and if it rejects. Resolve to false if you don't
   * know whether it succeeded: the user then sees no success message.
   */
  submit: () => Promise<unknown>;
  /**
   * Text of the confirm button if the change removes something, such as "删除". The button is then red. By default "确定".
   */
  destructiveLabel?: string;
  /** Shown as a toast if the change has succeeded. */
  successMessage?: string;
  /**
   * Reloads the data on the screen. Called after the dialog has closed. `isDone` is false if the outcome is unknown, or
   * if the user cancels after the server has rejected the change.
   */
  reload: (isDone: boolean) => unknown;
}

const UNKNOWN_OUTCOME_MESSAGE = '网络中断，操作可能已经成功，请以页面显示为准';

/** Asks for confirmation, makes the change once, and shows the result. */
export function confirmChange({
  title = '',
  content,
  submit,
  destructiveLabel,
  successMessage,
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
    if (outcome === true && successMessage) Toast.success(successMessage, 1);
    if (outcome === 'unknown') Toast.info(UNKNOWN_OUTCOME_MESSAGE);
    return reload(outcome === true);
  };
  showDialog({
    closeOnBackKey: true,
    disableCloseOnMaskClicked: true,
    // If the server rejected the change, the data on the screen is probably out of date.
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
