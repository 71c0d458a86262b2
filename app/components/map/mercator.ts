export interface Coordinates {
  latitude: number;
  longitude: number;
}

export interface Point {
  x: number;
  y: number;
}

export const TILE_SIZE = 256;

const getWorldSize = (zoom: number) => TILE_SIZE * 2 ** zoom;

/** Returns the position of a location on the world map, in pixels from the top left corner. */
export function toPoint({ latitude, longitude }: Coordinates, zoom: number): Point {
  const size = getWorldSize(zoom);
  const sine = Math.sin((latitude * Math.PI) / 180);
  return {
    x: ((longitude + 180) / 360) * size,
    y: (0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI)) * size,
  };
}

export function toCoordinates({ x, y }: Point, zoom: number): Coordinates {
  const size = getWorldSize(zoom);
  const angle = Math.PI * (1 - (2 * y) / size);
  return {
    longitude: (x / size) * 360 - 180,
    latitude: (Math.atan(Math.sinh(angle)) * 180) / Math.PI,
  };
}

/**
 * Returns the tiles that cover a view of this size, with their positions in the view. Includes one more tile on each
 * side, so that there is no gap while the user drags the map.
 */
export function getVisibleTiles(center: Point, view: { width: number; height: number }, zoom: number) {
  const left = center.x - view.width / 2;
  const top = center.y - view.height / 2;
  const last = 2 ** zoom - 1;
  const getTileRange = (from: number, length: number) => {
    const first = Math.floor(from / TILE_SIZE) - 1;
    const count = Math.floor((from + length) / TILE_SIZE) + 2 - first;
    return Array.from({ length: count }, (_, index) => first + index).filter(
      (index) => index >= 0 && index <= last,
    );
  };
  return getTileRange(top, view.height).flatMap((y) =>
    getTileRange(left, view.width).map((x) => ({
      x,
      y,
      left: x * TILE_SIZE - left,
      top: y * TILE_SIZE - top,
    })),
  );
}
