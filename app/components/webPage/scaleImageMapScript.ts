/**
 * Runs in a page: the areas of a picture were measured on it as its maker saw it, in its own size or the one that the
 * page gives it. They follow the size that it has here.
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
