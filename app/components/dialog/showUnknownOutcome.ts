import type { DialogOptions } from './dialogStack';
import { showCommonDialog } from './showCommonDialog';

export interface Doubt {
  /** What may have been done: "兑换". */
  act: string;
  /** Where it would stand, if it stands anywhere. */
  place?: { name: string; open: () => unknown };
  /** It was done earlier, and nothing has been sent now. */
  isFormer?: boolean;
}

const nameOf = ({ act, isFormer }: Doubt) => `${isFormer ? '上次' : ''}${act}`;

export const doubtText = ({ act, place, isFormer }: Doubt) =>
  `网络中断，${nameOf({ act, isFormer })}可能已经成功。${place ? `请先查看${place.name}，` : '请'}不要重复${act}。`;

/** No answer came: whoever is told to try again would do it twice. */
export const showUnknownOutcome = ({
  act,
  place,
  isFormer,
  ...events
}: Doubt & Pick<DialogOptions, 'onDismiss'>) =>
  showCommonDialog({
    ...events,
    hideIcon: true,
    text: `${nameOf({ act, isFormer })}结果未知`,
    errorText: doubtText({ act, place, isFormer }),
    ...(place
      ? { cancelable: true, cancelText: '知道了', confirmText: '去查看', onConfirm: place.open }
      : { confirmText: '知道了' }),
  });
