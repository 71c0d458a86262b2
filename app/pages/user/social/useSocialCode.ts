import { isWeb } from 'app/core/edition';
import { useDispatch } from 'app/core/store/hooks';
import { useEffect } from 'react';

/**
 * Asks whose the social account is that sent somebody here, and loads the mall for them, or else this page without the
 * code. Answers whether there is a code to look at; only a browser is sent here with one.
 */
export function useSocialCode(code: string | boolean = ''): boolean {
  const dispatch = useDispatch();
  const given = isWeb && typeof code === 'string' ? code : '';
  useEffect(() => {
    if (!given) return;
    dispatch({ type: 'user/getUserIdByToken', payload: { code: given } }).then(
      ({ routeName }) => window.location.replace(routeName === 'Home' ? '/' : '/social-signup'),
      () => window.location.replace('/social-signup'),
    );
  }, [dispatch, given]);
  return given !== '';
}
