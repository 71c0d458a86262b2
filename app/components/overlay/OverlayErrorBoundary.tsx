import { ErrorBoundary } from 'app/components/errors/ErrorBoundary';
import { Toast } from 'app/components/overlay/Toast';
import type { ReactNode } from 'react';

interface OverlayErrorBoundaryProps {
  name: string;
  close: () => void;
  children: ReactNode;
}

/** Closes an overlay that fails to render, so that the screen below stays usable. */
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
