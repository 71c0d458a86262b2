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
  /** HTML of the mall: a piece or a whole page. */
  Html: string;
  /** Looks for a piece of HTML, over the app's own. */
  css?: string;
  /** Its height, if a number, is the least that the view takes. */
  wrapStyle?: StyleProp<ViewStyle>;
  /** Follows a link in a way of its own, in place of the app's. */
  onLink?: (href: string) => unknown;
  /** Gets what the page's own scripts tell through `postRNMessage(data, name)`, also without a touch. */
  onMessage?: (message: PageMessage) => void;
}

/** Heights of recent pages by HTML, so that a page shown again has its height from the start. */
const heights = createRecentValues<number>(20);

/** Longer than the next screen takes to slide over this one. */
const SLIDE_MS = 600;

/** Whether another screen lies over this one, and has come to rest there. */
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
 * The mall's HTML, as high as its content, in a view that can't reach the app. Its links open as the app's do. Under
 * another screen the page goes and leaves its room: it takes no memory there, and what it plays isn't heard.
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
    // Scripts can claim a tap on a link.
    if (message?.name === 'onLinkClick') isTapped && open(message.data);
    // A page that was seen before keeps its room while its pictures load again, and with it the reader's place.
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
  /** A view without any height would not lay out its page. */
  unmeasured: { minHeight: 55 },
});
