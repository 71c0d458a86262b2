import { showAgreement } from 'app/components/agreement/showAgreement';
import { Toast } from 'app/components/overlay/Toast';
import { useEffect, useRef } from 'react';

/** Nobody registers without the agreement: it is asked for at once, and again where it is missing. */
export function useRequireAgreement(leave: () => void) {
  const isAgreed = useRef(false);
  const showConsent = useRef(() =>
    showAgreement(
      leave,
      () => {
        isAgreed.current = true;
      },
      true,
    ),
  ).current;
  // In a new window it is asked for anew, and the former question goes with the former window.
  useEffect(() => showConsent(), [showConsent]);
  return () => {
    if (isAgreed.current) return true;
    Toast.info('请勾选注册协议');
    showConsent();
    return false;
  };
}
