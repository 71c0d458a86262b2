/**
 * Runs in a page. Reloads images that failed to load: a few times automatically, and when the network is back. In
 * complete pages this script runs late, so it also checks for images that failed before.
 */
export const retryImagesScript = `function missingPictures() {
    return Array.from(document.images).filter(function (picture) {
      return picture.src && !picture.naturalWidth;
    });
  }
  function askAgain(picture) { picture.src = picture.src; }
  function askForMissing() { missingPictures().forEach(askAgain); }
  document.addEventListener('error', function (event) {
    var picture = event.target;
    if (picture.tagName !== 'IMG') return;
    picture.losses = (picture.losses || 0) + 1;
    if (picture.losses < 6) setTimeout(askAgain, 500 << picture.losses, picture);
  }, true);
  window.addEventListener('load', askForMissing);
  window.addEventListener('online', askForMissing);`;
