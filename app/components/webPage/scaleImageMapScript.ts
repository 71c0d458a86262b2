/**
 * Runs in a page. Scales the areas of image maps to the size at which the image is shown. Their coordinates are for the
 * image's original size, or for the width and height in the HTML.
 */
export const scaleImageMapScript = `function scaleAreas(image) {
  var map = document.getElementsByName(image.useMap.slice(1))[0];
  if (!map || !image.naturalWidth) return;
  function getHtmlSize(side) {
    var size = image.style[side] || image.getAttribute(side) || '';
    return /^[\\d.]+(px)?$/.test(size) ? parseFloat(size) : 0;
  }
  var width = getHtmlSize('width') || image.naturalWidth;
  var height = getHtmlSize('height') || image.naturalHeight * width / image.naturalWidth;
  var scales = [image.clientWidth / width, image.clientHeight / height];
  map.querySelectorAll('area').forEach(function (area) {
    area.originalCoords = area.originalCoords || area.coords.split(',');
    area.coords = area.originalCoords.map(function (coordinate, index) { return coordinate * scales[index % 2]; }).join();
  });
}`;
