/** How long a tap counts as the reason for opening a link. The page reports taps much faster. */
export const MAX_TAP_DELAY_MS = 1000;

/**
 * Adds a script that posts the secret whenever the user taps the page. It also detects taps by a screen reader or a
 * keyboard, which cause no touch events. The page's own scripts can't simulate a tap or read the secret, because this
 * script runs first and removes itself. It must be at the very start: inside an element such as a textarea it would be
 * text.
 */
export const addTapReporting = (page: string, secret: string) => `<!doctype html><script>(function () {
  document.currentScript.remove();
  var app = window.ReactNativeWebView;
  var reportTap = app ? app.postMessage.bind(app, '${secret}') : parent.postMessage.bind(parent, '${secret}', '*');
  window.addEventListener('click', function (event) { if (event.isTrusted) reportTap(); }, true);
})();</script>${page}`;
