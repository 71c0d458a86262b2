import type { DialogOptions } from './dialogStack';
import { showCommonDialog } from './showCommonDialog';

export interface UnknownOutcome {
  /** Name of the action whose outcome is unknown, such as "兑换". */
  actionName: string;
  /** The screen that shows whether the action has succeeded, if there is one. */
  resultScreen?: { name: string; open: () => unknown };
  /**
   * Whether the user has tried the action again, after an earlier attempt with an unknown outcome. Nothing has been
   * sent this time.
   */
  isEarlierAttempt?: boolean;
}

const getFullActionName = ({ actionName, isEarlierAttempt }: UnknownOutcome) =>
  `${isEarlierAttempt ? '上次' : ''}${actionName}`;

export const getUnknownOutcomeText = ({ actionName, resultScreen, isEarlierAttempt }: UnknownOutcome) =>
  `网络中断，${getFullActionName({ actionName, isEarlierAttempt })}可能已经成功。${resultScreen ? `请先查看${resultScreen.name}，` : '请'}不要重复${actionName}。`;

/**
 * Tells the user that the action may have succeeded, because the response was lost. If we asked them to try again, they
 * might order or pay twice.
 */
export const showUnknownOutcome = ({
  actionName,
  resultScreen,
  isEarlierAttempt,
  ...events
}: UnknownOutcome & Pick<DialogOptions, 'onDismiss'>) =>
  showCommonDialog({
    ...events,
    hideIcon: true,
    text: `${getFullActionName({ actionName, isEarlierAttempt })}结果未知`,
    errorText: getUnknownOutcomeText({ actionName, resultScreen, isEarlierAttempt }),
    ...(resultScreen
      ? { cancelable: true, cancelText: '知道了', confirmText: '去查看', onConfirm: resultScreen.open }
      : { confirmText: '知道了' }),
  });
