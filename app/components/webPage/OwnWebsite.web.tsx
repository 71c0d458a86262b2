import { isOwnHost } from 'app/core/http/baseUrl';
import { useEffect, useRef } from 'react';
import type { OwnWebsiteProps } from './OwnWebsite';

export function OwnWebsite({ url, onMessage }: OwnWebsiteProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const listener = useRef(onMessage);
  listener.current = onMessage;
  useEffect(() => {
    const onWindowMessage = ({ source, origin, data }: MessageEvent) => {
      const isOurs = source && source === frame.current?.contentWindow && isOwnHost(origin);
      if (isOurs) listener.current(data);
    };
    window.addEventListener('message', onWindowMessage);
    return () => window.removeEventListener('message', onWindowMessage);
  }, []);
  return <iframe ref={frame} title="网页" src={url} allowFullScreen style={{ flex: 1, border: 0 }} />;
}
