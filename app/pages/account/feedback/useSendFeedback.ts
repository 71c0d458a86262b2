import { useSubmitOnce } from 'app/components/dialog/useSubmitOnce';
import { Toast, toastAndWait } from 'app/components/overlay/Toast';
import { warnIfUploading } from 'app/components/upload/upload';
import { NETWORK_ERROR_MESSAGE } from 'app/core/http/getErrorMessage';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState, useDispatch } from 'app/core/store/hooks';

export interface FeedbackValues {
  context: string;
  contactInfo: string;
}

interface FeedbackSelection {
  category?: string;
  images: { url: string }[];
}

/** Submits the feedback, and closes the screen once the server has accepted it. */
export function useSendFeedback({ category, images }: FeedbackSelection) {
  const dispatch = useDispatch();
  const { goBack } = useNavigation();
  const submitOnce = useSubmitOnce({ actionName: '反馈', targetId: '' });
  const { realName, username, nickname, mobile } = useAppState(({ user }) => user.userInfo);

  return async ({ context, contactInfo }: FeedbackValues) => {
    if (!category) return Toast.info('反馈类型不能为空');
    if (warnIfUploading()) return undefined;
    const info = {
      category,
      images: images.length > 0 ? images.map(({ url }) => url) : null,
      context: context.trim(),
      contactInfo,
      name: realName || username || nickname || mobile || '',
    };
    const isAccepted = await submitOnce(() =>
      dispatch({ type: 'feedback/submitFeedback', payload: { info } }),
    );
    if (!isAccepted) return Toast.info(NETWORK_ERROR_MESSAGE);
    await toastAndWait('info', '意见反馈成功', 1);
    return goBack();
  };
}
