import { browserWindow } from 'app/core/browserWindow';
import { isWeb } from 'app/core/edition';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';
import { useEffect } from 'react';

/**
 * Asks whose the social account is that sent somebody here, and loads the mall for them, or else shows this page without
 * the code. Answers whether there is a code to look at; only a browser is sent here with one.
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
