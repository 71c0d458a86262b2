import { closeLayer, openLayer } from 'app/components/overlay/layers';
import { getTouchCount } from 'app/core/tap';
import { useEffect, useRef, useState } from 'react';

const MESSAGE_PREFIX = 'FULL_SCREEN_VIDEO/';

/**
 * Runs in every page. Reports when a video enters or leaves full screen. If the user leaves the page during a video,
 * the next page reports that it has ended.
 */
export const fullScreenVideoScript = `(function () {
  function report() {
    var video = document.fullscreenElement || document.webkitFullscreenElement;
    window.ReactNativeWebView.postMessage('${MESSAGE_PREFIX}' + (video ? 'begins' : 'ends'));
  }
  document.addEventListener('fullscreenchange', report);
  document.addEventListener('webkitfullscreenchange', report);
  report();
})();
true;`;

/** Lets the back button close a page's full-screen video. Otherwise it would close the page behind the video. */
export function useFullScreenVideo() {
  const [state, setState] = useState<'none' | 'shown' | 'leaving'>('none');
  const isShown = state === 'shown';
  const touchesAtVideoStart = useRef<number>(undefined);
  useEffect(() => {
    if (!isShown) return undefined;
    const layer = openLayer(() => {
      setState('leaving');
      return true;
    });
    return () => closeLayer(layer);
  }, [isShown]);
  return {
    /** Changing this to false closes the video. */
    allowsFullscreenVideo: state !== 'leaving',
    /** Returns whether the message was about a full-screen video. */
    handleMessage(message: string) {
      if (!message.startsWith(MESSAGE_PREFIX)) return false;
      const begins = message.endsWith('begins');
      // Any page can send this message. Ignore it if the user hasn't touched the screen since the last video, because a
      // page could otherwise block the back button and all taps forever.
      if (begins && touchesAtVideoStart.current === getTouchCount()) return true;
      if (begins) touchesAtVideoStart.current = getTouchCount();
      setState(begins ? 'shown' : 'none');
      return true;
    },
  };
}
