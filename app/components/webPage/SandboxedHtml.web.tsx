import { useLayoutEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { PageFrameProps } from './SandboxedHtml';
import { TAP_MS, withTapWatch } from './withTapWatch';

const newSecret = () => crypto.getRandomValues(new Uint32Array(4)).join();

/** A frame without the app's origin: neither storage nor cookies nor the app's page are in the page's reach. */
export function SandboxedHtml({ page, onText, style }: PageFrameProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [secret] = useState(newSecret);
  const html = useMemo(() => withTapWatch(page, secret), [page, secret]);
  const tappedAt = useRef(0);
  const listener = useRef(onText);
  listener.current = onText;
  // At once: Safari's page may tell its height before any other effect runs.
  useLayoutEffect(() => {
    const hear = ({ source, data }: MessageEvent) => {
      if (!source || source !== frame.current?.contentWindow) return;
      if (data === secret) tappedAt.current = Date.now();
      else listener.current(data, Date.now() - tappedAt.current < TAP_MS);
    };
    window.addEventListener('message', hear);
    return () => window.removeEventListener('message', hear);
  }, [secret]);
  return (
    <iframe
      ref={frame}
      title="内容"
      srcDoc={html}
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
