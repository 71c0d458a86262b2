import type { ImageProps } from 'app/components/kit/Image';
import { DesignPicture } from './DesignPicture';

/** A picture with its size, as the page designer keeps it. */
export interface SizedPicture {
  url?: string;
  width?: number;
  height?: number;
}

interface WidePictureProps extends Pick<ImageProps, 'style'> {
  picture?: SizedPicture;
}

/** A picture as wide as its place, which is as high from the start as it will be. */
export function WidePicture({ picture = {}, style }: WidePictureProps) {
  const { url, width, height } = picture;
  const aspectRatio = width && height ? width / height : undefined;
  return <DesignPicture src={url} style={[{ width: '100%', aspectRatio }, style]} />;
}
