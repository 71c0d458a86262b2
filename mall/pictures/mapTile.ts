import { placeAt, pointAt, TILE } from 'app/components/map/mercator';
import { seeded, seededOf } from '../records/seeded';
import { group, path, rect, stroke, text } from './svg';

const LAND = '#f4f1ea';
const SEA = '#a9d3de';
const PARK = '#cfe6c4';
const ROAD = '#ffffff';
const STREETS = ['香港路', '山东路', '中山路', '延安路', '江西路', '宁夏路', '辽阳路', '南京路', '福州路'];
const PARTS = ['市南', '市北', '崂山', '李沧', '台东', '浮山', '五四广场', '大学路'];

/** The coast runs from the west to the north-east; south of it is the sea. */
const coastAt = (longitude: number) =>
  36.035 + 0.25 * Math.max(longitude - 120.42, 0) + 0.008 * Math.sin(longitude * 160);

/** The lines of a grid of so many degrees that cross a span. */
const linesIn = (from: number, to: number, step: number) =>
  Array.from(
    { length: Math.max(0, Math.floor(to / step) - Math.ceil(from / step) + 1) },
    (_, index) => Math.ceil(from / step) + index,
  );

/** A piece of a simple map: sea, parks, streets and what they are called. */
export function mapTile(z: string, x: string, y: string): string {
  const [zoom, column, line] = [z, x, y].map(Number);
  const corner = { x: column * TILE, y: line * TILE };
  const north = placeAt(corner, zoom);
  const south = placeAt({ x: corner.x + TILE, y: corner.y + TILE }, zoom);
  const at = (latitude: number, longitude: number) => {
    const point = pointAt({ latitude, longitude }, zoom);
    return { x: point.x - corner.x, y: point.y - corner.y };
  };
  const step = 0.02 * 2 ** Math.max(0, 13 - zoom);
  const across = linesIn(south.latitude, north.latitude, step);
  const down = linesIn(north.longitude, south.longitude, step);

  const shore = Array.from({ length: 17 }, (_, index) => {
    const longitude = north.longitude + ((south.longitude - north.longitude) * index) / 16;
    const point = at(coastAt(longitude), longitude);
    return `${point.x.toFixed(1)} ${Math.min(Math.max(point.y, -9), TILE + 9).toFixed(1)}`;
  });
  const sea = path(`M0 ${TILE + 9} L${shore.join(' L')} L${TILE} ${TILE + 9} Z`, SEA);

  const streets = [
    ...across.map((index) => {
      const { y: height } = at(index * step, north.longitude);
      return stroke(`M-9 ${height} H${TILE + 9}`, ROAD, index % 3 === 0 ? 8 : 4);
    }),
    ...down.map((index) => {
      const { x: left } = at(north.latitude, index * step);
      return stroke(`M${left} -9 V${TILE + 9}`, ROAD, index % 3 === 0 ? 8 : 4);
    }),
  ];
  const blocks = across.flatMap((row) =>
    down.map((place) => {
      const name = `${row} ${place}`;
      const { x: left, y: top } = at(row * step, place * step);
      const isLand = row * step > coastAt(place * step) + step / 4;
      if (!isLand) return '';
      const park = seeded(name, 0, 6) === 0 ? rect(left + 10, top + 10, 60, 40, 8, PARK) : '';
      const label =
        seeded(name, 0, 3) === 0
          ? text(left + 14, top - 8, 12, '#5f6b6a', seededOf(name, PARTS), { 'font-weight': 600 })
          : text(left + 14, top + 4, 9, '#9aa3a1', seededOf(name, STREETS));
      return park + label;
    }),
  );
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${TILE} ${TILE}">${group(
    {},
    rect(0, 0, TILE, TILE, 0, LAND),
    ...streets,
    sea,
    ...blocks,
  )}</svg>`;
}
