import { withTimeout } from 'app/core/withTimeout';
import { downloadInBrowser } from './downloadInBrowser';
import { MEDIA_HEAD, nameMediaFile, STANDSTILL_MS } from './mediaFile';

/** A browser has no album: pictures and films are handed over to be saved. */
export const requestAlbumPermission = async () => true;

export async function saveToAlbum(base64: string, fileName: string): Promise<boolean> {
  void downloadInBrowser(`data:image/png;base64,${base64}`, fileName);
  return true;
}

/** So long a browser may take to save what it was handed. */
const SAVING_MS = 60_000;

export async function downloadToAlbum(address: string, onProgress: (part: number) => void) {
  const file = await withTimeout(STANDSTILL_MS, async (signal, tellProgress) => {
    const response = await fetch(address, { signal });
    if (!response.ok || !response.body) throw new Error(`The file answered ${response.status}`);
    const length = Number(response.headers.get('content-length'));
    const reader = response.body.getReader();
    const parts: Uint8Array<ArrayBuffer>[] = [];
    let loaded = 0;
    for (let next = await reader.read(); !next.done; next = await reader.read()) {
      tellProgress();
      parts.push(next.value);
      loaded += next.value.length;
      // What comes packed is longer than was told.
      if (length) onProgress(Math.min(1, loaded / length));
    }
    return new Blob(parts);
  });
  const name = nameMediaFile(new Uint8Array(await file.slice(0, MEDIA_HEAD).arrayBuffer()));
  const held = URL.createObjectURL(file);
  await downloadInBrowser(held, name);
  setTimeout(() => URL.revokeObjectURL(held), SAVING_MS);
}
