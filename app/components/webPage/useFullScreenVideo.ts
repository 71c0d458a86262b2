import { closeLayer, openLayer } from 'app/components/overlay/layers';
import { getTouchCount } from 'app/core/tap';
import { useEffect, useRef, useState } from 'react';

const MESSAGE_PREFIX = 'FULL_SCREEN_FILM/';

/**
 * Runs in every page: tells when one of its films takes the whole screen, and when it gives that back. A page that was left
 * with its film says nothing more: the next one does.
 */
export const fullScreenVideoScript = `(function () {
  function tell() {
    var film = document.fullscreenElement || document.webkitFullscreenElement;
    window.ReactNativeWebView.postMessage('${MESSAGE_PREFIX}' + (film ? 'begins' : 'ends'));
  }
  document.addEventListener('fullscreenchange', tell);
  document.addEventListener('webkitfullscreenchange', tell);
  tell();
})();
true;`;

/** Gives the back key to a page's film while that fills the screen: it would leave the page under the film. */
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
    /** A page that may show none gives up the one that it shows. */
    allowsFullscreenVideo: state !== 'leaving',
    /** Answers whether the page's message was about a film. */
    handleMessage(message: string) {
      if (!message.startsWith(MESSAGE_PREFIX)) return false;
      const begins = message.endsWith('begins');
      // Any page can send this. Without a touch in between it could block the back key and all taps for good.
      if (begins && touchesAtVideoStart.current === getTouchCount()) return true;
      if (begins) touchesAtVideoStart.current = getTouchCount();
      setState(begins ? 'shown' : 'none');
      return true;
    },
  };
}
