/** A tap on a link is told well within this time. */
export const MAX_TAP_DELAY_MS = 1000;

/**
 * Makes a page post the secret at each tap, including those of a screen reader or a keyboard, which come without a touch.
 * The page's own scripts can neither tap nor learn the secret: the watch runs first and removes itself. It has to stand
 * before the whole page, or an element such as a textarea could hold its text.
 */
export const addTapReporting = (page: string, secret: string) => `<!doctype html><script>(function () {
  document.currentScript.remove();
  var app = window.ReactNativeWebView;
  var tell = app ? app.postMessage.bind(app, '${secret}') : parent.postMessage.bind(parent, '${secret}', '*');
  window.addEventListener('click', function (event) { if (event.isTrusted) tell(); }, true);
})();</script>${page}`;
