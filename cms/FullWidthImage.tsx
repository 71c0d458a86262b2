import type { ImageProps } from 'app/components/kit/Image';
import { CmsImage } from './CmsImage';

/** A picture with its size, as the page designer keeps it. */
export interface SizedImage {
  url?: string;
  width?: number;
  height?: number;
}

interface FullWidthImageProps extends Pick<ImageProps, 'style' | 'accessibilityLabel'> {
  image?: SizedImage;
}

/** A picture as wide as its place, which is as high from the start as it will be. */
export function FullWidthImage({ image = {}, style, accessibilityLabel }: FullWidthImageProps) {
  const { url, width, height } = image;
  const aspectRatio = width && height ? width / height : undefined;
  return (
    <CmsImage
      src={url}
      style={[{ width: '100%', aspectRatio }, style]}
      accessibilityLabel={accessibilityLabel}
    />
  );
}
