import { showAgreement } from 'app/components/agreement/showAgreement';
import { Toast } from 'app/components/overlay/Toast';
import { useEffect, useRef } from 'react';

/**
 * Requires users to accept the agreement before they register. The dialog opens with the screen, and again if they try
 * to continue without accepting.
 */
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
  // If Android recreates the window, this closes the old dialog and opens a new one.
  useEffect(() => showConsent(), [showConsent]);
  return () => {
    if (isAgreed.current) return true;
    Toast.info('请勾选注册协议');
    showConsent();
    return false;
  };
}
