import { useLayoutEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { PageFrameProps } from './PageFrame';

/** A frame without the app's origin: neither storage nor cookies nor the app's page are in the page's reach. */
export function PageFrame({ page, onText, style }: PageFrameProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const listener = useRef(onText);
  listener.current = onText;
  // At once: Safari's page may tell its height before any other effect runs.
  useLayoutEffect(() => {
    const hear = ({ source, data }: MessageEvent) => {
      if (!source || source !== frame.current?.contentWindow) return;
      // A tap inside the frame is known by these alone; older iPhones tell only the first.
      const isTapped =
        document.activeElement === frame.current && navigator.userActivation?.isActive !== false;
      listener.current(data, isTapped);
    };
    window.addEventListener('message', hear);
    return () => window.removeEventListener('message', hear);
  }, []);
  return (
    <iframe
      ref={frame}
      title="内容"
      srcDoc={page}
      sandbox="allow-scripts"
      allowFullScreen
      scrolling="no"
      style={{
        border: 0,
        width: '100%',
        minHeight: 0,
        flex: '1 1 0',
        ...(StyleSheet.flatten(style) as object),
      }}
    />
  );
}
