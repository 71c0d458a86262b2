import { withTimeout } from 'app/core/withTimeout';
import { downloadInBrowser } from './downloadInBrowser';
import { createMediaFileName, DOWNLOAD_STALL_MS, MEDIA_HEADER_BYTES } from './mediaFile';

/** Always granted, because browsers have no photo album. Images and videos are saved as downloads instead. */
export const requestAlbumPermission = async () => true;

export async function saveToAlbum(base64: string, fileName: string): Promise<boolean> {
  void downloadInBrowser(`data:image/png;base64,${base64}`, fileName);
  return true;
}

/** How long to keep an object URL, so that the browser can finish saving the file. */
const OBJECT_URL_LIFETIME_MS = 60_000;

export async function downloadToAlbum(url: string, onProgress: (fraction: number) => void) {
  const file = await withTimeout(DOWNLOAD_STALL_MS, async (signal, reportProgress) => {
    const response = await fetch(url, { signal });
    if (!response.ok || !response.body)
      throw new Error(`Download failed with status ${response.status}: ${url}`);
    const length = Number(response.headers.get('content-length'));
    const reader = response.body.getReader();
    const chunks: Uint8Array<ArrayBuffer>[] = [];
    let loaded = 0;
    for (let chunk = await reader.read(); !chunk.done; chunk = await reader.read()) {
      reportProgress();
      chunks.push(chunk.value);
      loaded += chunk.value.length;
      // For a compressed response, more bytes arrive than `content-length` says.
      if (length) onProgress(Math.min(1, loaded / length));
    }
    return new Blob(chunks);
  });
  const name = createMediaFileName(new Uint8Array(await file.slice(0, MEDIA_HEADER_BYTES).arrayBuffer()));
  const objectUrl = URL.createObjectURL(file);
  await downloadInBrowser(objectUrl, name);
  setTimeout(() => URL.revokeObjectURL(objectUrl), OBJECT_URL_LIFETIME_MS);
}
