import { Image } from 'react-native';

interface HeldPictureProps {
  address: string;
  /** Tells whether the picture could be had. */
  onEnd: (isThere: boolean) => void;
}

/** Loads a picture and holds it where the platform's own drawing finds it at once. Nothing of it is to be seen. */
export const PreloadedImage = ({ address, onEnd }: HeldPictureProps) => (
  <Image
    source={{ uri: address }}
    style={{ width: 1, height: 1 }}
    onLoad={() => onEnd(true)}
    onError={() => onEnd(false)}
  />
);
