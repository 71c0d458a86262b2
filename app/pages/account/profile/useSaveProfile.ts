import { Toast } from 'app/components/overlay/Toast';
import { useDispatch } from 'app/core/store/hooks';
import type { ProfileChange } from 'app/models/user/settings';
import { useRef } from 'react';

/**
 * Saves changes one at a time, because each request sends the whole profile and would otherwise undo the previous
 * change.
 */
export function useSaveProfile() {
  const dispatch = useDispatch();
  const last = useRef<Promise<unknown>>(Promise.resolve());
  return (changeInfo: ProfileChange) => {
    last.current = last.current
      .then(() => dispatch({ type: 'user/updateProfile', payload: { changeInfo } }))
      .then(
        () => Toast.info('修改成功', 1),
        () => {},
      );
    return last.current;
  };
}
