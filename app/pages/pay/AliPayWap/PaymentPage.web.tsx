import { useEffect, useRef } from 'react';
import type { PaymentPageProps } from './PaymentPage';

const POLL_INTERVAL_MS = 100;

/** Returns the URL of a frame, or undefined while it shows another website, because browsers hide that. */
function getFrameUrl(frame: HTMLIFrameElement | null) {
  try {
    return frame?.contentWindow?.location.href;
  } catch {
    return undefined;
  }
}

export function PaymentPage({ url, onUrlChange }: PaymentPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const loadCount = useRef(0);
  const listener = useRef(onUrlChange);
  listener.current = onUrlChange;
  useEffect(() => {
    // Poll for the redirect to our website. `onLoad` is too late, because our website would already start a second app
    // in the frame.
    const timer = setInterval(() => {
      const shown = getFrameUrl(frame.current);
      if (!shown?.startsWith('http')) return;
      clearInterval(timer);
      listener.current(shown, true);
    }, POLL_INTERVAL_MS);
    return () => clearInterval(timer);
  }, []);
  const onLoad = () => {
    loadCount.current += 1;
    if (!getFrameUrl(frame.current)) listener.current(url, loadCount.current > 1);
  };
  return <iframe ref={frame} title="支付" src={url} onLoad={onLoad} style={{ flex: 1, border: 0 }} />;
}
