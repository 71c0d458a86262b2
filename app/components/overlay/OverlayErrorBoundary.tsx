import { ErrorBoundary } from 'app/components/errors/ErrorBoundary';
import { Toast } from 'app/components/overlay/Toast';
import type { ReactNode } from 'react';

interface OverlayErrorBoundaryProps {
  name: string;
  close: () => void;
  children: ReactNode;
}

/** What lies over the screens and fails to draw closes, and the screen below goes on. */
export const OverlayErrorBoundary = ({ name, close, children }: OverlayErrorBoundaryProps) => (
  <ErrorBoundary
    name={name}
    onError={() => {
      close();
      Toast.info('页面出了点问题');
    }}
  >
    {children}
  </ErrorBoundary>
);
