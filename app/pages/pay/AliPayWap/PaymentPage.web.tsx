import { useEffect, useRef } from 'react';
import type { PaymentPageProps } from './PaymentPage';

const POLL_INTERVAL_MS = 100;

/** Where a frame is, as long as that is on the app's own site: a browser tells nothing of others. */
function getFrameUrl(frame: HTMLIFrameElement | null) {
  try {
    return frame?.contentWindow?.location.href;
  } catch {
    return undefined;
  }
}

export function PaymentPage({ url, onUrlChange }: PaymentPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const loads = useRef(0);
  const listener = useRef(onUrlChange);
  listener.current = onUrlChange;
  useEffect(() => {
    // The mall's page would open a second app in the frame before the frame tells that it has loaded.
    const look = setInterval(() => {
      const shown = getFrameUrl(frame.current);
      if (!shown?.startsWith('http')) return;
      clearInterval(look);
      listener.current(shown, true);
    }, POLL_INTERVAL_MS);
    return () => clearInterval(look);
  }, []);
  const onLoad = () => {
    loads.current += 1;
    if (!getFrameUrl(frame.current)) listener.current(url, loads.current > 1);
  };
  return <iframe ref={frame} title="支付" src={url} onLoad={onLoad} style={{ flex: 1, border: 0 }} />;
}
