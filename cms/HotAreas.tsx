import { ImageLink } from './ImageLink';
import type { DesignLink } from './records';
import { transformPointScale } from './styles';

/** An area of an image that opens a link. The page designer stores its position and size for a window 375 wide. */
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
  /** Factor for the position and size of the areas. By default they are scaled to the window's width. */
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
