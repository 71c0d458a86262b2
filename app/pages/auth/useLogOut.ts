import { Toast } from 'app/components/overlay/Toast';
import { getStore } from 'app/core/storage/deviceStore';
import { useDispatch } from 'app/core/store/hooks';

/** Returns a function that logs the user out. It resolves to false if that failed; the error has then been shown. */
export function useLogOut() {
  const dispatch = useDispatch();
  return async (text = '退出中...'): Promise<boolean> => {
    const accessToken = await getStore('accessToken');
    Toast.info(text, 1);
    return dispatch({ type: 'user/logout', payload: { accessToken } });
  };
}
