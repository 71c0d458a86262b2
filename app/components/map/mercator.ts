export interface Place {
  latitude: number;
  longitude: number;
}

export interface Point {
  x: number;
  y: number;
}

export const TILE = 256;

const sizeOfWorld = (zoom: number) => TILE * 2 ** zoom;

/** Where a place lies on the drawn world, from its upper left corner. */
export function pointAt({ latitude, longitude }: Place, zoom: number): Point {
  const size = sizeOfWorld(zoom);
  const sine = Math.sin((latitude * Math.PI) / 180);
  return {
    x: ((longitude + 180) / 360) * size,
    y: (0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI)) * size,
  };
}

export function placeAt({ x, y }: Point, zoom: number): Place {
  const size = sizeOfWorld(zoom);
  const angle = Math.PI * (1 - (2 * y) / size);
  return {
    longitude: (x / size) * 360 - 180,
    latitude: (Math.atan(Math.sinh(angle)) * 180) / Math.PI,
  };
}

/** The tiles that a view of this size needs, each with its corner in the view. One more lies around them for a drag. */
export function tilesAround(middle: Point, view: { width: number; height: number }, zoom: number) {
  const left = middle.x - view.width / 2;
  const top = middle.y - view.height / 2;
  const last = 2 ** zoom - 1;
  const between = (from: number, length: number) => {
    const first = Math.floor(from / TILE) - 1;
    const count = Math.floor((from + length) / TILE) + 2 - first;
    return Array.from({ length: count }, (_, index) => first + index).filter(
      (place) => place >= 0 && place <= last,
    );
  };
  return between(top, view.height).flatMap((y) =>
    between(left, view.width).map((x) => ({ x, y, left: x * TILE - left, top: y * TILE - top })),
  );
}
