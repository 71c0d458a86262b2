import { Toast } from 'app/components/kit/Toast';
import { getAccount } from 'app/core/store/account';
import { useDispatch } from 'app/core/store/hooks';
import type { ProfileChange } from 'app/models/user/settings';
import { useRef, useState } from 'react';

/** Saves one change after the other: each goes out with the whole profile, which has to hold the one before. */
export function useSaveProfile() {
  const dispatch = useDispatch();
  const last = useRef<Promise<unknown>>(Promise.resolve());
  const [account] = useState(getAccount);
  return (changeInfo: ProfileChange) => {
    const save = async () => {
      // A slow picture upload may finish after another user has logged in.
      if (getAccount() !== account) return;
      await dispatch({ type: 'user/updateProfile', payload: { changeInfo } });
      Toast.info('修改成功', 1);
    };
    last.current = last.current.then(save).catch(() => {});
    return last.current;
  };
}
