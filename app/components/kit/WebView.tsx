import { openPageLink } from 'app/components/links/openPageLink';
import { createStyles } from 'app/components/style/createStyles';
import { type PageMessage, readPageMessage } from 'app/components/webPage/pageMessage';
import { pageOf } from 'app/components/webPage/pageOf';
import { SandboxedHtml } from 'app/components/webPage/SandboxedHtml';
import { createRecentValues } from 'app/core/createRecentValues';
import { useIsCovered, useNavigation } from 'app/core/navigation/NavigationContext';
import { useEffect, useMemo, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DelayedSpinner } from './DelayedSpinner';
import { useHeightPending } from './useHeightPending';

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
function useIsAway() {
  const isCovered = useIsCovered();
  const [isAway, setAway] = useState(isCovered);
  useEffect(() => {
    if (!isCovered) return undefined;
    const timer = setTimeout(() => setAway(true), SLIDE_MS);
    return () => {
      clearTimeout(timer);
      setAway(false);
    };
  }, [isCovered]);
  return isCovered && isAway;
}

/**
 * The mall's HTML, as high as its content, in a view that can't reach the app. Its links open as the app's do. Under
 * another screen the page goes and leaves its room: it takes no memory there, and what it plays isn't heard.
 */
export function WebView({ Html, css, wrapStyle, onLink, onMessage }: WebViewProps) {
  const isAway = useIsAway();
  const navigation = useNavigation();
  const page = useMemo(() => pageOf(Html, css), [Html, css]);
  const [own, setOwn] = useState({ page, height: 0 });
  const height = heights.get(page) ?? (own.page === page ? own.height : 0);
  const [isWhole, setWhole] = useState(height > 0);
  useHeightPending(!isWhole);
  const open = (href: unknown) =>
    onLink && typeof href === 'string' ? onLink(href) : openPageLink(href, navigation);

  const follow = (told: unknown) => {
    heights.set(page, Number(told) || 0);
    setOwn({ page, height: Number(told) || 0 });
  };
  const onText = (text: unknown, isTapped: boolean) => {
    const message = readPageMessage(text);
    // Scripts can claim a tap on a link.
    if (message?.name === 'onLinkClick') isTapped && open(message.data);
    // A page that was seen before keeps its room while its pictures load again, and with it the reader's place.
    else if (message?.name === 'onHeightSoFar') Number(message.data) > height && follow(message.data);
    else if (message?.name === 'onHeight') follow(message.data);
    else if (message?.name === 'onLoad') setWhole(true);
    else if (message) onMessage?.(message);
  };

  const floor = Number(StyleSheet.flatten(wrapStyle)?.height) || 0;
  return (
    <View style={[styles.unmeasured, wrapStyle, height > floor && { height, minHeight: 0 }]}>
      {!isAway && <SandboxedHtml page={page} onText={onText} onLeave={open} />}
      {!isWhole && height === 0 && (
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
