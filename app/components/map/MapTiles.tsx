import { Image } from 'app/components/kit/Image';
import { completeImageUrl } from 'app/core/imageUrl';
import { settings } from 'app/core/settings';
import { memo } from 'react';
import { type Point, TILE, tilesAround } from './mercator';

interface MapTilesProps {
  middle: Point;
  size: { width: number; height: number };
  zoom: number;
}

const addressOf = (zoom: number, x: number, y: number) =>
  completeImageUrl(settings.mapTiles.replace('{z}', `${zoom}`).replace('{x}', `${x}`).replace('{y}', `${y}`));

/** The ground of the map. */
export const MapTiles = memo(({ middle, size, zoom }: MapTilesProps) =>
  tilesAround(middle, size, zoom).map(({ x, y, left, top }) => (
    <Image
      key={`${zoom}/${x}/${y}`}
      source={{ uri: addressOf(zoom, x, y), notCdn: true }}
      isNoDefault
      style={{ position: 'absolute', left, top, width: TILE, height: TILE }}
    />
  )),
);
