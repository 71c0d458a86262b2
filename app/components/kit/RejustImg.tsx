import { getWindowWidth } from 'app/components/style/windowSize';
import type { ImageStyle, StyleProp } from 'react-native';
import { Image, type ImageProps } from './Image';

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
  const width = xrate * xdistance;
  const imageProps = { source: { uri: image, notCdn: true }, resizeMode };
  return height === undefined ? (
    <Image.AutoHeight {...imageProps} width={width} style={[styles, { width }]} />
  ) : (
    <Image {...imageProps} style={[styles, { width, height }]} />
  );
}
