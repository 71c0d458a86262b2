import { ErrorBoundary } from 'app/components/ErrorBoundary';
import { Toast } from 'app/components/kit/Toast';
import type { ReactNode } from 'react';

interface OverlayGuardProps {
  name: string;
  close: () => void;
  children: ReactNode;
}

/** What lies over the screens and fails to draw closes, and the screen below goes on. */
export const OverlayErrorBoundary = ({ name, close, children }: OverlayGuardProps) => (
  <ErrorBoundary
    name={name}
    onFailure={() => {
      close();
      Toast.info('页面出了点问题');
    }}
  >
    {children}
  </ErrorBoundary>
);
