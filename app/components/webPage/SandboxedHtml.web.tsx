import { useLayoutEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { addTapReporting, MAX_TAP_DELAY_MS } from './addTapReporting';
import type { SandboxedHtmlProps } from './SandboxedHtml';

const newSecret = () => crypto.getRandomValues(new Uint32Array(4)).join();

/** A sandboxed frame without an origin, so that the page can't access the app's storage, cookies or DOM. */
export function SandboxedHtml({ html: page, onMessage, style }: SandboxedHtmlProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [secret] = useState(newSecret);
  const html = useMemo(() => addTapReporting(page, secret), [page, secret]);
  const tappedAt = useRef(0);
  const listener = useRef(onMessage);
  listener.current = onMessage;
  // A layout effect, because in Safari the page may post its height before other effects run.
  useLayoutEffect(() => {
    const onWindowMessage = ({ source, data }: MessageEvent) => {
      if (!source || source !== frame.current?.contentWindow) return;
      if (data === secret) tappedAt.current = Date.now();
      else listener.current(data, Date.now() - tappedAt.current < MAX_TAP_DELAY_MS);
    };
    window.addEventListener('message', onWindowMessage);
    return () => window.removeEventListener('message', onWindowMessage);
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
