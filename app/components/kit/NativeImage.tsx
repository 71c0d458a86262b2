export { Image as NativeImage, type ImageProps as NativeImageProps } from 'expo-image';
