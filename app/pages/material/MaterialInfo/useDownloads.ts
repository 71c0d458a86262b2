import { showOpenInBrowserHint } from 'app/components/links/showOpenInBrowserHint';
import { Toast } from 'app/components/overlay/Toast';
import { type Atom, createAtom } from 'app/core/atom';
import { downloadToAlbum, requestAlbumPermission } from 'app/core/device/album';
import { canSaveFiles } from 'app/core/edition';
import type { Id } from 'app/core/id';
import { formatCdnWithoutCompress } from 'app/core/imageUrl';
import { countMaterialUse } from 'app/services/material';
import { useState } from 'react';

/** The state of a file's download. */
export interface MaterialDownload {
  /** In percent. */
  progress: number;
  /** The file has been saved to the album. */
  finish?: boolean;
  fail?: boolean;
}

export interface Downloads {
  /** The downloads that were started on this screen, by URL. */
  state: Atom<Readonly<Record<string, MaterialDownload>>>;
  isRunning: (url: string) => boolean;
  /** Saves a file to the album, unless it is already being downloaded. */
  downloadOne: (url: string) => void;
  /** Saves all files to the album in parallel, unless any of them is already being downloaded. */
  downloadAll: (urls: readonly string[]) => void;
}

const showBusyToast = () => Toast.info('还有下载任务进行中，请稍候再试');

function createDownloads(id: Id): Downloads {
  const state: Downloads['state'] = createAtom({});
  const running = new Set<string>();
  const updateDownload = (url: string, download: MaterialDownload) =>
    state.set({ ...state.get(), [url]: download });

  async function download(url: string) {
    let progress = 0;
    updateDownload(url, { progress });
    try {
      await downloadToAlbum(formatCdnWithoutCompress(url), (part) => {
        const percent = Math.floor(100 * part);
        if (percent !== progress) updateDownload(url, { progress: percent });
        progress = percent;
      });
      updateDownload(url, { progress: 100, finish: true });
    } catch (error) {
      console.log('download', error);
      updateDownload(url, { progress, fail: true });
    }
    running.delete(url);
  }

  async function start(urls: ReadonlySet<string>) {
    if (!canSaveFiles) return showOpenInBrowserHint();
    for (const url of urls) running.add(url);
    countMaterialUse(id, 'download');
    if (await requestAlbumPermission().catch(() => false)) {
      for (const url of urls) void download(url);
      return;
    }
    for (const url of urls) running.delete(url);
    Toast.info('保存失败，请确认打开写入存储权限');
  }

  return {
    state,
    isRunning: (url) => running.has(url),
    downloadOne: (url) => void (running.has(url) ? showBusyToast() : start(new Set([url]))),
    downloadAll: (urls) => void (running.size > 0 ? showBusyToast() : start(new Set(urls))),
  };
}

/** The downloads of a material's files. They continue after the user has left the screen. */
export const useDownloads = (id: Id) => useState(() => createDownloads(id))[0];
