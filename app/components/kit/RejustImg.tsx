import { getWindowWidth } from 'app/components/style/window';
import { completeImageAddress } from 'app/core/imageAddress';
import type { ImageStyle, StyleProp } from 'react-native';
import { Image, type ImageProps, mostWidth } from './Image';
import { useHeightToCome } from './useHeightToCome';
import { useImageProportion } from './useImageProportion';

export interface RejustImgProps extends Pick<ImageProps, 'resizeMode'> {
  /** The picture's address. */
  image: string;
  /** The window's width when absent. */
  xdistance?: number;
  /** The share of that width that the picture takes. */
  xrate?: number;
  height?: number;
  styles?: StyleProp<ImageStyle>;
}

/** A picture in its full quality, as wide as told and as high as its proportions make it. */
export function RejustImg({
  image,
  xdistance = getWindowWidth(),
  xrate = 1,
  height,
  styles,
  resizeMode = 'cover',
}: RejustImgProps) {
  const proportion = useImageProportion(height === undefined ? completeImageAddress(image) : undefined);
  useHeightToCome(height === undefined && proportion === undefined);
  const width = xrate * xdistance;
  const most = mostWidth(proportion);
  return (
    <Image
      source={{ uri: image, notCdn: width <= most }}
      width={Math.min(width, most)}
      height={0}
      resizeMode={resizeMode}
      style={[styles, { width, height: height ?? (proportion && width * proportion) }]}
    />
  );
}
