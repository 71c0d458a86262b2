import { useSubmitOnce } from 'app/components/dialog/useSubmitOnce';
import { Toast, toastAndWait } from 'app/components/kit/Toast';
import { waitsForPictures } from 'app/components/upload/upload';
import { NETWORK_TEXT } from 'app/core/http/errorMessageOf';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState, useDispatch } from 'app/core/store/hooks';

export interface FeedbackValues {
  context: string;
  contactInfo: string;
}

interface Chosen {
  category?: string;
  images: { url: string }[];
}

/** Sends what was typed and leaves the screen once the mall has taken it. */
export function useSendFeedback({ category, images }: Chosen) {
  const dispatch = useDispatch();
  const { goBack } = useNavigation();
  const once = useSubmitOnce({ act: '反馈', to: '' });
  const { realName, username, nickname, mobile } = useAppState(({ user }) => user.userInfo);

  return async ({ context, contactInfo }: FeedbackValues) => {
    if (!category) return Toast.info('反馈类型不能为空');
    if (waitsForPictures()) return undefined;
    const info = {
      category,
      images: images.length > 0 ? images.map(({ url }) => url) : null,
      context: context.trim(),
      contactInfo,
      name: realName || username || nickname || mobile || '',
    };
    const isTaken = await once(() => dispatch({ type: 'feedback/submitFeedback', payload: { info } }));
    if (!isTaken) return Toast.info(NETWORK_TEXT);
    await toastAndWait('info', '意见反馈成功', 1);
    return goBack();
  };
}
