import { getWindowWidth } from 'app/components/style/windowSize';
import type { ImageStyle, StyleProp } from 'react-native';
import { Image, type ImageProps } from './Image';

export interface RejustImgProps extends Pick<ImageProps, 'resizeMode'> {
  /** URL of the image. */
  image: string;
  /** The available width. By default the width of the window. */
  xdistance?: number;
  /** The share of `xdistance` that the image fills. By default 1, which is all of it. */
  xrate?: number;
  /** By default the height follows from the image's proportions. */
  height?: number;
  styles?: StyleProp<ImageStyle>;
}

/** Shows the original image, which isn't resized by the image service, in the given width. */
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
