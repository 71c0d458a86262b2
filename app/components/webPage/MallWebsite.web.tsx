import { isMallUrl } from 'app/core/http/mallHost';
import { useEffect, useRef } from 'react';
import type { SiteFrameProps } from './MallWebsite';

export function MallWebsite({ address, onText }: SiteFrameProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const listener = useRef(onText);
  listener.current = onText;
  useEffect(() => {
    const hear = ({ source, origin, data }: MessageEvent) => {
      const isOurs = source && source === frame.current?.contentWindow && isMallUrl(origin);
      if (isOurs) listener.current(data);
    };
    window.addEventListener('message', hear);
    return () => window.removeEventListener('message', hear);
  }, []);
  return <iframe ref={frame} title="网页" src={address} allowFullScreen style={{ flex: 1, border: 0 }} />;
}
