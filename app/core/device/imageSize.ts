import { Image } from 'expo-image';

/** Reads an image's size. The image stays cached, so showing it doesn't download it again. */
export async function readImageSize(url: string): Promise<{ width: number; height: number }> {
  const image = await Image.loadAsync(url);
  const { width, height } = image;
  image.release();
  return { width, height };
}
