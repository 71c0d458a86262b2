/**
 * Runs in a page: a picture that the line lost is asked for again, a few times by itself, and when there is a network
 * again. A whole page has its own scripts before this one, and may have lost pictures by then.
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
