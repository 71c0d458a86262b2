/** A browser has no album: the picture is downloaded. */
export async function saveToAlbum(base64: string, fileName: string): Promise<boolean> {
  const link = document.createElement('a');
  link.href = `data:image/png;base64,${base64}`;
  link.download = fileName;
  link.click();
  return true;
}
