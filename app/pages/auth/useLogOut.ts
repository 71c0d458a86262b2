import { Toast } from 'app/components/overlay/Toast';
import { getStore } from 'app/core/storage/deviceStore';
import { useDispatch } from 'app/core/store/hooks';

/** Answers whether the person is logged out; they have been told why not. */
export function useLogOut() {
  const dispatch = useDispatch();
  return async (text = '退出中...'): Promise<boolean> => {
    const accessToken = await getStore('accessToken');
    Toast.info(text, 1);
    return dispatch({ type: 'user/logout', payload: { accessToken } });
  };
}
