import { images } from 'app/images';
import type { ImageStyle } from 'react-native';
import { Image } from './kit/Image';

interface AvatarProps {
  /** Without a picture of their own people have the app's. */
  address?: string;
  size: number;
  style?: ImageStyle;
}

/** A person's picture: it fills its circle, whatever its proportions. */
export const Avatar = ({ address, size, style }: AvatarProps) => (
  <Image
    source={address ? { uri: address } : images['user/avatar']}
    resizeMode="cover"
    style={[{ width: size, height: size, borderRadius: size / 2 }, style]}
  />
);
