import { FailureGuard } from 'app/components/FailureGuard';
import { Toast } from 'app/components/kit/Toast';
import type { ReactNode } from 'react';

interface OverlayGuardProps {
  name: string;
  close: () => void;
  children: ReactNode;
}

/** What lies over the screens and fails to draw closes, and the screen below goes on. */
export const OverlayGuard = ({ name, close, children }: OverlayGuardProps) => (
  <FailureGuard
    name={name}
    onFailure={() => {
      close();
      Toast.info('页面出了点问题');
    }}
  >
    {children}
  </FailureGuard>
);
