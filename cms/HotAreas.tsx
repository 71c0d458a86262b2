import { ImageLink } from './ImageLink';
import type { DesignLink } from './records';
import { transformPointScale } from './styles';

/** An area of an image that opens a link. Its lengths are those of the page designer, for a window 375 wide. */
export interface HotArea {
  id: number | string;
  x: number;
  y: number;
  width: number;
  height: number;
  url?: DesignLink;
}

interface HotAreasProps {
  areas?: readonly HotArea[];
  /** Factor for the lengths of the areas. By default they are scaled to the window. */
  scale?: number;
}

/** Invisible buttons over the linked areas of an image. */
export function HotAreas({ areas = [], scale }: HotAreasProps) {
  return areas.map((area) => {
    const { x, y, width, height } = transformPointScale(area, scale);
    return (
      <ImageLink
        key={area.id}
        style={{ position: 'absolute', left: x, top: y, width, height }}
        link={area.url}
      />
    );
  });
}
