import { Image } from 'expo-image';

/** Reads a picture's size; the picture stays in the cache for showing it. */
export async function readImageSize(address: string): Promise<{ width: number; height: number }> {
  const picture = await Image.loadAsync(address);
  const { width, height } = picture;
  picture.release();
  return { width, height };
}
