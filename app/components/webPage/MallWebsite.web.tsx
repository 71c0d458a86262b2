import { isMallUrl } from 'app/core/http/mallHost';
import { useEffect, useRef } from 'react';
import type { MallWebsiteProps } from './MallWebsite';

export function MallWebsite({ url, onMessage }: MallWebsiteProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const listener = useRef(onMessage);
  listener.current = onMessage;
  useEffect(() => {
    const onWindowMessage = ({ source, origin, data }: MessageEvent) => {
      const isOurs = source && source === frame.current?.contentWindow && isMallUrl(origin);
      if (isOurs) listener.current(data);
    };
    window.addEventListener('message', onWindowMessage);
    return () => window.removeEventListener('message', onWindowMessage);
  }, []);
  return <iframe ref={frame} title="网页" src={url} allowFullScreen style={{ flex: 1, border: 0 }} />;
}
