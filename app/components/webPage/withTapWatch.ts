/**
 * Makes a page say the secret at each tap, also at those that come without a touch: a screen reader's and a keyboard's. The
 * page's own scripts can neither tap nor learn the secret: this one runs before them and leaves nothing that they could
 * read or replace.
 */
export const withTapWatch = (page: string, secret: string) =>
  page.replace(
    /<html[^>]*>/i,
    (start) => `${start}<script>(function () {
  document.currentScript.remove();
  var tell = window.ReactNativeWebView.postMessage.bind(window.ReactNativeWebView, '${secret}');
  window.addEventListener('click', function (event) { if (event.isTrusted) tell(); }, true);
})();</script>`,
  );
