import { Image, type ImageProps } from 'app/components/kit/Image';
import placeholder from 'app/images/design/placeholder.png';

interface CmsImageProps extends Omit<ImageProps, 'source'> {
  src?: string;
}

const isUrl = (src = '') => /^(https?:)?\/\//.test(src);

/** An image that operators uploaded, or a placeholder if it has no valid URL. */
export const CmsImage = ({ src, resizeMode = 'stretch', ...props }: CmsImageProps) => (
  <Image {...props} source={isUrl(src) ? { uri: src } : placeholder} resizeMode={resizeMode} />
);
