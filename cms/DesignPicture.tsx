import { Image, type ImageProps } from 'app/components/kit/Image';
import placeholder from 'app/images/design/placeholder.png';

interface DesignPictureProps extends Omit<ImageProps, 'source'> {
  src?: string;
}

const isAddress = (src = '') => /^(https?:)?\/\//.test(src);

/** A picture that an operator uploaded; a stand-in where there is none. */
export const DesignPicture = ({ src, resizeMode = 'stretch', ...props }: DesignPictureProps) => (
  <Image {...props} source={isAddress(src) ? { uri: src } : placeholder} resizeMode={resizeMode} />
);
