import type { DialogOptions } from './dialogStack';
import { showCommonDialog } from './showCommonDialog';

export interface UnknownOutcome {
  /** What may have been done: "兑换". */
  actionName: string;
  /** Where it would stand, if it stands anywhere. */
  resultScreen?: { name: string; open: () => unknown };
  /** It was done earlier, and nothing has been sent now. */
  isEarlierAttempt?: boolean;
}

const getFullActionName = ({ actionName, isEarlierAttempt }: UnknownOutcome) =>
  `${isEarlierAttempt ? '上次' : ''}${actionName}`;

export const getUnknownOutcomeText = ({ actionName, resultScreen, isEarlierAttempt }: UnknownOutcome) =>
  `网络中断，${getFullActionName({ actionName, isEarlierAttempt })}可能已经成功。${resultScreen ? `请先查看${resultScreen.name}，` : '请'}不要重复${actionName}。`;

/** No answer came: whoever is told to try again would do it twice. */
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
