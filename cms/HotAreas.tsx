import { ImageLink } from './ImageLink';
import type { DesignLink } from './records';
import { transformPointScale } from './styles';

/** A place on a picture that leads somewhere, in the designer's units. */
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
  /** What the designer's units are multiplied by; the window's scale when absent. */
  scale?: number;
}

/** The places of a picture that can be tapped. */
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
