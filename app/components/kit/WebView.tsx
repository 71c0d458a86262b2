import { openPageLink } from 'app/components/links/openPageLink';
import { createStyles } from 'app/components/style/createStyles';
import { createHtmlPage } from 'app/components/webPage/createHtmlPage';
import { type PageMessage, readPageMessage } from 'app/components/webPage/pageMessage';
import { SandboxedHtml } from 'app/components/webPage/SandboxedHtml';
import { createRecentValues } from 'app/core/createRecentValues';
import { useIsCovered, useNavigation } from 'app/core/navigation/NavigationContext';
import { useEffect, useMemo, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DelayedSpinner } from '../loading/DelayedSpinner';
import { useHeightPending } from '../loading/useHeightPending';

export interface WebViewProps {
  /** HTML from the server: a fragment or a whole page. */
  Html: string;
  /** Additional CSS for a fragment, which overrides the app's own. */
  css?: string;
  /** If it has a numeric `height`, the view is at least that high. */
  wrapStyle?: StyleProp<ViewStyle>;
  /** Called with the URL when the user taps a link. By default the app opens it. */
  onLink?: (href: string) => unknown;
  /** Called when the page's scripts call `postRNMessage(data, name)`, even if the user hasn't touched the page. */
  onMessage?: (message: PageMessage) => void;
}

/** Heights of recent pages by HTML, so that a page shown again has its height from the start. */
const heights = createRecentValues<number>(20);

/**
 * How long the page stays mounted after another screen has opened. This is longer than the transition, in which the
 * page is still visible.
 */
const SLIDE_MS = 600;

/** Returns whether another screen covers this one completely, after its transition has ended. */
function useIsFullyCovered() {
  const isCovered = useIsCovered();
  const [isFullyCovered, setFullyCovered] = useState(isCovered);
  useEffect(() => {
    if (!isCovered) return undefined;
    const timer = setTimeout(() => setFullyCovered(true), SLIDE_MS);
    return () => {
      clearTimeout(timer);
      setFullyCovered(false);
    };
  }, [isCovered]);
  return isCovered && isFullyCovered;
}

/**
 * Shows HTML from the server in a web view without access to the app. It is as high as its content, and its links open
 * like any link in the app.
 *
 * While another screen covers it, the page is unmounted and its space stays empty. This saves memory and stops videos.
 */
export function WebView({ Html, css, wrapStyle, onLink, onMessage }: WebViewProps) {
  const isFullyCovered = useIsFullyCovered();
  const navigation = useNavigation();
  const page = useMemo(() => createHtmlPage(Html, css), [Html, css]);
  const [measured, setMeasured] = useState({ page, height: 0 });
  const height = heights.get(page) ?? (measured.page === page ? measured.height : 0);
  const [isLoaded, setIsLoaded] = useState(height > 0);
  useHeightPending(!isLoaded);
  const open = (href: unknown) =>
    onLink && typeof href === 'string' ? onLink(href) : openPageLink(href, navigation);

  const updateHeight = (reportedHeight: unknown) => {
    heights.set(page, Number(reportedHeight) || 0);
    setMeasured({ page, height: Number(reportedHeight) || 0 });
  };
  const onText = (text: unknown, isTapped: boolean) => {
    const message = readPageMessage(text);
    // Require a real touch, because scripts can send this message too.
    if (message?.name === 'onLinkClick') isTapped && open(message.data);
    // While the images load again, keep the height from the last time, so that the scroll position doesn't change.
    else if (message?.name === 'onHeightSoFar') Number(message.data) > height && updateHeight(message.data);
    else if (message?.name === 'onHeight') updateHeight(message.data);
    else if (message?.name === 'onLoad') setIsLoaded(true);
    else if (message) onMessage?.(message);
  };

  const minHeight = Number(StyleSheet.flatten(wrapStyle)?.height) || 0;
  return (
    <View style={[styles.unmeasured, wrapStyle, height > minHeight && { height, minHeight: 0 }]}>
      {!isFullyCovered && <SandboxedHtml html={page} onMessage={onText} onOpenUrl={open} />}
      {!isLoaded && height === 0 && (
        <View style={StyleSheet.absoluteFill} pointerEvents="none">
          <DelayedSpinner />
        </View>
      )}
    </View>
  );
}

const styles = createStyles({
  /** Without a height, the web view wouldn't lay out its page. */
  unmeasured: { minHeight: 55 },
});
