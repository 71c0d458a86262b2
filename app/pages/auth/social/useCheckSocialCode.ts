import { browserWindow } from 'app/core/browserWindow';
import { isWeb } from 'app/core/edition';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';
import { useEffect } from 'react';

/**
 * Checks the code that a browser gets from a social login. If the social account is linked, the user is logged in and
 * the home page loads; otherwise the code is removed from the params, so that the form appears. Returns whether the
 * code is still being checked.
 */
export function useCheckSocialCode(code: string | boolean = ''): boolean {
  const dispatch = useDispatch();
  const { setParams } = useNavigation();
  const socialCode = isWeb && typeof code === 'string' ? code : '';
  useEffect(() => {
    if (!socialCode) return;
    const showForm = () => setParams({ code: '' });
    dispatch({ type: 'user/getUserIdByToken', payload: { code: socialCode } }).then(
      ({ routeName }) => (routeName === 'Home' ? browserWindow.location.replace('/') : showForm()),
      showForm,
    );
  }, [dispatch, setParams, socialCode]);
  return socialCode !== '';
}
