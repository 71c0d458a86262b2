import type { ImageProps } from 'app/components/kit/Image';
import { CmsImage } from './CmsImage';

/** An image with its size, as the page designer stores it. */
export interface SizedImage {
  url?: string;
  width?: number;
  height?: number;
}

interface FullWidthImageProps extends Pick<ImageProps, 'style' | 'accessibilityLabel'> {
  image?: SizedImage;
}

/** An image that fills the available width. Its height is known before it has loaded, which avoids a layout shift. */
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
