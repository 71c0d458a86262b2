import { images } from 'app/images/index';
import type { ImageStyle } from 'react-native';
import { Image } from './Image';

interface AvatarProps {
  /** URL of the user's photo. By default shows a generic avatar. */
  url?: string;
  size: number;
  style?: ImageStyle;
}

/** A round profile photo, cropped to fill the circle. */
export const Avatar = ({ url, size, style }: AvatarProps) => (
  <Image
    source={url ? { uri: url } : images['user/avatar']}
    resizeMode="cover"
    style={[{ width: size, height: size, borderRadius: size / 2 }, style]}
  />
);
