import { images } from 'app/images/index';
import type { ImageStyle } from 'react-native';
import { Image } from './Image';

interface AvatarProps {
  /** Without a picture of their own people have the app's. */
  url?: string;
  size: number;
  style?: ImageStyle;
}

/** A person's picture: it fills its circle, whatever its proportions. */
export const Avatar = ({ url, size, style }: AvatarProps) => (
  <Image
    source={url ? { uri: url } : images['user/avatar']}
    resizeMode="cover"
    style={[{ width: size, height: size, borderRadius: size / 2 }, style]}
  />
);
