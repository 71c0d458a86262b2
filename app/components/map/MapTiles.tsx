import { Image } from 'app/components/kit/Image';
import { completeImageUrl } from 'app/core/imageUrl';
import { settings } from 'app/core/settings';
import { memo } from 'react';
import { getVisibleTiles, type Point, TILE_SIZE } from './mercator';

interface MapTilesProps {
  center: Point;
  size: { width: number; height: number };
  zoom: number;
}

const getTileUrl = (zoom: number, x: number, y: number) =>
  completeImageUrl(settings.mapTiles.replace('{z}', `${zoom}`).replace('{x}', `${x}`).replace('{y}', `${y}`));

/** The images that make up the map behind the markers. */
export const MapTiles = memo(({ center, size, zoom }: MapTilesProps) =>
  getVisibleTiles(center, size, zoom).map(({ x, y, left, top }) => (
    <Image
      key={`${zoom}/${x}/${y}`}
      source={{ uri: getTileUrl(zoom, x, y), notCdn: true }}
      isNoDefault
      style={{ position: 'absolute', left, top, width: TILE_SIZE, height: TILE_SIZE }}
    />
  )),
);
