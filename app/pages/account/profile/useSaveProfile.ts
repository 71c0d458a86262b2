import { Toast } from 'app/components/overlay/Toast';
import { useDispatch } from 'app/core/store/hooks';
import type { ProfileChange } from 'app/models/user/settings';
import { useRef } from 'react';

/** Saves one change after the other: each goes out with the whole profile, which has to hold the one before. */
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
