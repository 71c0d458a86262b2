/**
 * Runs in a page. Scales the areas of image maps to the size at which the image is shown. Their coordinates are for the
 * image's original size, or for the width and height in the HTML.
 */
export const scaleImageMapScript = `function fitAreas(picture) {
  var map = document.getElementsByName(picture.useMap.slice(1))[0];
  if (!map || !picture.naturalWidth) return;
  function given(side) {
    var size = picture.style[side] || picture.getAttribute(side) || '';
    return /^[\\d.]+(px)?$/.test(size) ? parseFloat(size) : 0;
  }
  var width = given('width') || picture.naturalWidth;
  var height = given('height') || picture.naturalHeight * width / picture.naturalWidth;
  var scales = [picture.clientWidth / width, picture.clientHeight / height];
  map.querySelectorAll('area').forEach(function (area) {
    area.measured = area.measured || area.coords.split(',');
    area.coords = area.measured.map(function (place, index) { return place * scales[index % 2]; }).join();
  });
}`;
