/**
 * Runs in a page. Reloads images that failed to load: a few times automatically, and when the network is back. In
 * complete pages this script runs late, so it also checks for images that failed before.
 */
export const retryImagesScript = `function getMissingImages() {
    return Array.from(document.images).filter(function (image) {
      return image.src && !image.naturalWidth;
    });
  }
  function reloadImage(image) { image.src = image.src; }
  function reloadMissingImages() { getMissingImages().forEach(reloadImage); }
  document.addEventListener('error', function (event) {
    var image = event.target;
    if (image.tagName !== 'IMG') return;
    image.failureCount = (image.failureCount || 0) + 1;
    if (image.failureCount < 6) setTimeout(reloadImage, 500 << image.failureCount, image);
  }, true);
  window.addEventListener('load', reloadMissingImages);
  window.addEventListener('online', reloadMissingImages);`;
