import { type Coordinates, TILE_SIZE, toCoordinates, toPoint } from 'app/components/map/mercator';
import { seededChoice, seededNumber } from '../domain/seededRandom';
import { group, path, rect, stroke, text } from './svg';

const LAND = '#f4f1ea';
const SEA = '#a9d3de';
const PARK = '#cfe6c4';
const ROAD = '#ffffff';
const STREETS =
  '香港路 山东路 中山路 延安路 江西路 宁夏路 辽阳路 南京路 福州路 徐州路 闽江路 东海路 银川路 燕儿岛路'.split(
    ' ',
  );
const PARTS: Record<string, [latitude: number, longitude: number]> = {
  市南: [36.0754, 120.4122],
  市北: [36.0876, 120.3747],
  崂山: [36.1074, 120.4689],
  李沧: [36.1453, 120.4328],
  台东: [36.0832, 120.3555],
  五四广场: [36.0615, 120.3845],
  大学路: [36.0645, 120.3352],
};

/** The latitude of the coast. It runs from west to northeast, and the sea is south of it. */
const coastAt = (longitude: number) =>
  36.015 + 0.25 * Math.max(longitude - 120.42, 0) + 0.008 * Math.sin(longitude * 160);

/** The grid lines between two coordinates. `step` is the distance between lines in degrees. */
const linesIn = (from: number, to: number, step: number) =>
  Array.from(
    { length: Math.max(0, Math.floor(to / step) - Math.ceil(from / step) + 1) },
    (_, index) => Math.ceil(from / step) + index,
  );

/** The lowest zoom level with street names and parks. */
const NEAR = 11;
/** Street names can extend this many pixels into the next tile, which has to draw the rest of them. */
const REACH = 64;

/** Draws a tile of a simple map with sea, parks, streets and names. */
export function drawMapTile(z: string, x: string, y: string): string {
  const [zoom, column, line] = [z, x, y].map(Number);
  const corner = { x: column * TILE_SIZE, y: line * TILE_SIZE };
  const at = (place: Coordinates) => {
    const point = toPoint(place, zoom);
    return { x: point.x - corner.x, y: point.y - corner.y };
  };
  const north = toCoordinates({ x: corner.x - REACH, y: corner.y - REACH }, zoom);
  const south = toCoordinates({ x: corner.x + TILE_SIZE + REACH, y: corner.y + TILE_SIZE + REACH }, zoom);
  const middle = {
    latitude: (north.latitude + south.latitude) / 2,
    longitude: (north.longitude + south.longitude) / 2,
  };
  /** Halve the distance between streets with each zoom level, so that smaller streets appear. */
  const step = 0.02 * 2 ** (13 - zoom);
  const across = linesIn(south.latitude, north.latitude, step);
  const down = linesIn(north.longitude, south.longitude, step);
  const widthOf = (index: number) => (index % 2 === 0 ? 8 : 4);

  // Calculate the coast from the map's coordinates, so that it continues on the next tile.
  const shore = Array.from({ length: TILE_SIZE / 16 + 1 }, (_, index) => {
    const left = index * 16;
    const { longitude } = toCoordinates({ x: corner.x + left, y: corner.y }, zoom);
    const { y: height } = at({ latitude: coastAt(longitude), longitude });
    return `${left} ${Math.min(Math.max(height, -9), TILE_SIZE + 9).toFixed(1)}`;
  });
  const sea = path(`M0 ${TILE_SIZE + 9} L${shore.join(' L')} L${TILE_SIZE} ${TILE_SIZE + 9} Z`, SEA);

  const streets = [
    ...across.map((index) =>
      stroke(`M-9 ${at({ ...middle, latitude: index * step }).y} H${TILE_SIZE + 9}`, ROAD, widthOf(index)),
    ),
    ...down.map((index) =>
      stroke(`M${at({ ...middle, longitude: index * step }).x} -9 V${TILE_SIZE + 9}`, ROAD, widthOf(index)),
    ),
  ];
  const blocks = across.flatMap((row) =>
    down.map((place) => {
      const [latitude, longitude] = [row * step, place * step];
      const { x: left, y: top } = at({ latitude, longitude });
      const isLand = latitude > coastAt(longitude) + step / 4;
      if (!isLand || zoom < NEAR) return '';
      const street = `street ${latitude.toFixed(5)}`;
      const isPark = seededNumber(`park ${latitude.toFixed(5)} ${longitude.toFixed(5)}`, 0, 4) === 0;
      return [
        isPark && rect(left + 12, top + 12, 64, 44, 8, PARK),
        (row + place) % 2 === 0 && text(left + 14, top + 4, 10, '#8d9694', seededChoice(street, STREETS)),
      ]
        .filter(Boolean)
        .join('');
    }),
  );
  const parts = Object.entries(PARTS).map(([name, [latitude, longitude]]) => {
    const { x: center, y: height } = at({ latitude, longitude });
    const isNear = Math.max(Math.abs(center - TILE_SIZE / 2), Math.abs(height - TILE_SIZE / 2)) < TILE_SIZE;
    return isNear && zoom >= NEAR
      ? text(center, height, 13, '#5f6b6a', name, { 'text-anchor': 'middle', 'font-weight': 600 })
      : '';
  });
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${TILE_SIZE} ${TILE_SIZE}">${group(
    {},
    rect(0, 0, TILE_SIZE, TILE_SIZE, 0, LAND),
    ...streets,
    sea,
    ...blocks,
    ...parts,
  )}</svg>`;
}
