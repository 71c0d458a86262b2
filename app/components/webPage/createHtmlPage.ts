import { colors } from 'app/components/style/theme';
import { replaceHtmlProtocol } from 'app/core/imageUrl';
import { MESSAGE_PREFIX } from './pageMessage';
import { retryImagesScript } from './retryImagesScript';
import { scaleImageMapScript } from './scaleImageMapScript';

/**
 * Runs in the page. Posts the links that the user taps, the height of the content, and whether all images have loaded.
 * Also lets the page's own scripts post messages.
 */
const bridgeScript = `<script>(function () {
  var app = window.ReactNativeWebView || { postMessage: function (text) { parent.postMessage(text, '*'); } };
  function post(data, name) {
    app.postMessage(JSON.stringify({ data: data, type: '${MESSAGE_PREFIX}' + name }));
  }
  window.postRNMessage = post;
  document.addEventListener('click', function (event) {
    var link = event.target.closest('a, area');
    if (!link) return;
    event.preventDefault();
    post(link.getAttribute('href'), 'onLinkClick');
  });
  ${retryImagesScript}
  ${scaleImageMapScript}
  var content = document.documentElement;
  var reportedHeight = 0;
  function measure() {
    // Android loads a page before its view has a size. Every letter would then have its own line.
    if (!window.innerWidth) return;
    document.querySelectorAll('img[usemap]').forEach(scaleAreas);
    var height = Math.ceil(content.getBoundingClientRect().height);
    if (height === reportedHeight) return;
    reportedHeight = height;
    var isComplete = document.readyState === 'complete' && getMissingImages().length === 0;
    post(height, isComplete ? 'onHeight' : 'onHeightSoFar');
  }
  if (window.ResizeObserver) new ResizeObserver(measure).observe(content);
  window.addEventListener('load', function () {
    reportedHeight = 0;
    measure();
    post('', 'onLoad');
  });
})();</script>`;

/** Content that is wider than the screen scrolls sideways. */
const overflowCss = `
html { overflow: hidden; }
body { overflow-x: auto; overflow-y: hidden; }`;

/** Images keep their aspect ratio and fit the screen, whatever width they or the boxes around them have. */
const pageCss = `${overflowCss}
body { margin: 0; overflow-wrap: break-word; color: ${colors.ink};
  font: 14px/1.6 sans-serif; -webkit-text-size-adjust: 100%; }
img, video { max-width: 100%; height: auto !important; }
:has(img) { max-width: 100%; }
img { vertical-align: middle; }
a { color: inherit; text-decoration: underline ${colors.accent}; text-underline-offset: 3px; }
a:has(img) { text-decoration: none; }`;

/** Creates a page from the server's HTML. If that is a complete page, its styles are kept. */
export function createHtmlPage(html: string, css = ''): string {
  // Without this, iPhones play videos in full screen.
  const content = replaceHtmlProtocol(html).replace(/<video(?=[\s>])/gi, '<video playsinline');
  if (/<html[\s>]/i.test(content)) return `${content}<style>${overflowCss}</style>${bridgeScript}`;
  return `<!doctype html><html><head><meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, user-scalable=no">
<meta name="format-detection" content="telephone=no">
<style>${pageCss}${css}</style></head><body>${bridgeScript}${content}</body></html>`;
}
