import { Image } from 'react-native';

interface PreloadedImageProps {
  url: string;
  /** Called when the image has loaded or failed to load. */
  onEnd: (isLoaded: boolean) => void;
}

/** Loads an image into memory, so that an SVG can draw it immediately. Renders it as a single pixel. */
export const PreloadedImage = ({ url, onEnd }: PreloadedImageProps) => (
  <Image
    source={{ uri: url }}
    style={{ width: 1, height: 1 }}
    onLoad={() => onEnd(true)}
    onError={() => onEnd(false)}
  />
);
