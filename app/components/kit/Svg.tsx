import type { StyleProp, ViewStyle } from 'react-native';
import { type IconSize, iconSizes } from './iconSizes';
import { Path, SvgSurface } from './SvgSurface';
import { svgIcons, viewBox } from './svgIcons.generated';

export type SvgType = keyof typeof svgIcons;

export interface SvgProps {
  type: SvgType;
  width?: number | string;
  height?: number | string;
  /** Used if `width` or `height` is omitted. By default `md`, which is 22 pixels. */
  size?: IconSize;
  style?: StyleProp<ViewStyle>;
  /** Replaces the color `replacedfill` or, with `autoDetectFill`, all colors. */
  newfill?: string;
  replacedfill?: string;
  autoDetectFill?: boolean;
}

/** A vector icon. By default it has its own colors. */
export function Svg({ type, size = 'md', style, newfill, replacedfill, autoDetectFill, ...sides }: SvgProps) {
  const { width = iconSizes[size], height = iconSizes[size] } = sides;
  const paths = svgIcons[type];
  if (!paths) console.error(`svg type:${type} not exist`);
  const colorOf = (fill: string) => (newfill && (autoDetectFill || fill === replacedfill) ? newfill : fill);
  return (
    <SvgSurface width={width} height={height} viewBox={viewBox[type] ?? '0 0 1024 1024'} style={style}>
      {paths?.map(({ d, fill }) => (
        <Path key={d} d={d} fill={colorOf(fill)} />
      ))}
    </SvgSurface>
  );
}
